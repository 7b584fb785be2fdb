using Ironwake.Scenes.Test.Offensive;

namespace Ironwake.Scenes.Test.Aircraft.Satellites;

/// <summary>Launchers that are built, put up their satellites, and take them along when they are destroyed.</summary>
internal sealed class SatelliteLauncherTestGod : CameraToggleTestGod
{
    private const float FastBuildSpeedMultiplier = 50;
    private const float PlayerBuildSpeedMultiplier = 2;

    public SatelliteLauncherTestGod(bool useFastBuildSpeed = false) =>
        BuildSpeedMultiplier = useFastBuildSpeed ? FastBuildSpeedMultiplier : PlayerBuildSpeedMultiplier;

    public void DestroyLaunchers() => All<SatelliteLauncherController>().ForEach(launcher => launcher.Destroy());

    protected override void Setup(Helper helper)
    {
        base.Setup(helper);
        foreach (SatelliteLauncherController launcher in All<SatelliteLauncherController>())
            Begin(launcher, helper.From(launcher));
    }
}
