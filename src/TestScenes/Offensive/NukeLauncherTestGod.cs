using Ironwake.Buildables.Buildings.Factories;
using Ironwake.Engine.Physics;

namespace Ironwake.Scenes.Test.Offensive;

/// <summary>A nuke flies to a building that stands in for the enemy's cruiser.</summary>
internal sealed class NukeLauncherTestGod : CameraToggleTestGod
{
    public required IBuilding Launcher { get; init; }

    public required IBuilding BaseTarget { get; init; }

    protected override void Setup(Helper helper)
    {
        base.Setup(helper);
        helper.InitialiseBuilding(BaseTarget);
        foreach (DroneStation station in All<DroneStation>())
            helper.InitialiseBuilding(station);

        // A nuke hits nothing but the very cruiser that it is sent to, so the stand-in needs a shape.
        ICruiser enemy = helper.CreateCruiser(BaseTarget.StageObject);
        SceneObject hitArea = BaseTarget.StageObject.AddChild("HitArea");
        hitArea.AddComponent(new BoxShape(BaseTarget.Size));
        hitArea.AddComponent(new TargetProxy()).Initialise(enemy);

        helper.InitialiseBuilding(Launcher, enemyCruiser: enemy);
        Launcher.StartConstruction();
    }
}
