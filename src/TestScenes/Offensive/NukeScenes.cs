using Ironwake.Projectiles;

namespace Ironwake.Scenes.Test.Offensive;

internal sealed class NukeScenes() : SceneFamily("Offensive")
{
    private const float LauncherX = -30;

    public override IEnumerable<TestScene> Describe() =>
    [
        Scene("NukeLauncher", stage =>
            {
                stage.Place(Buildings.DroneStation, x: 26);
                stage.Place(Buildings.DroneStation, x: 34);
                return new NukeLauncherTestGod
                {
                    Launcher = PlaceLauncher(stage),
                    CloseUpCamera = stage.AddCloseUp(LauncherX, y: 3, viewHeightInM: 12),
                    BaseTarget = stage.Place(Buildings.AirFactory, x: 30),
                };
            })
            .Within(30, "the nuke ends at its target", god => god.All<NukeController>() is [{ IsActiveAndAlive: false } nuke]
                && MathF.Abs(nuke.Position.X - god.BaseTarget.Position.X) < 2),
        Scene("NukeVsCruiser", stage => new NukeVsCruiserTestGod
            {
                Launcher = PlaceLauncher(stage),
                CloseUpCamera = stage.AddCloseUp(LauncherX, y: 3, viewHeightInM: 12),
                ShowCloseupFirst = false,
                Cruiser = stage.Place(Hulls.Raptor, x: 30),
                Shield = stage.Place(Buildings.ShieldGenerator, x: 30, y: 6),
            })
            .Within(30, "the cruiser loses more than half its health", god => god.Cruiser.Health < god.Cruiser.MaxHealth / 2),
    ];

    private static IBuilding PlaceLauncher(Stage stage)
    {
        stage.Show(0, 28);
        return stage.Place(Buildings.NukeLauncher, LauncherX, y: 0.6f);
    }
}
