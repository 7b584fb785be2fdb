using Ironwake.Buildables.Buildings.Factories;

namespace Ironwake.Scenes.Test.Aircraft.Satellites;

/// <summary>Shows what becomes of a firing deathstar when its launcher is destroyed.</summary>
internal sealed class DeathstarDeathWhileFiringTestGod : TestGodBase
{
    public SatelliteLauncherController Launcher => field ??= Find<SatelliteLauncherController>();

    public AirFactory Target => field ??= Find<AirFactory>();

    public void DestroyLaunchers() => Launcher.Destroy();

    protected override void Setup(Helper helper)
    {
        Begin(Launcher, helper.From(Launcher));
        Begin(Target, Faction.Reds);
    }
}
