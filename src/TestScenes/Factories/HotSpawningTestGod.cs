namespace Ironwake.Scenes.Test.Factories;

/// <summary>New units appear under the fire of an enemy turret.</summary>
internal sealed class HotSpawningTestGod : SlowFactoryTestGod
{
    public required IBuilding Turret { get; init; }

    protected override void Setup(Helper helper)
    {
        base.Setup(helper);
        Begin(Turret, Right);
    }
}
