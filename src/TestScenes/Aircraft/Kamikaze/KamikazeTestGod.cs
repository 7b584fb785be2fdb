using Ironwake.Buildables.Buildings.Turrets;

namespace Ironwake.Scenes.Test.Aircraft.Kamikaze;

/// <summary>The signal sends aircraft into their own side's factory, through the fire of its turrets.</summary>
internal class KamikazeTestGod : KamikazeTestGodBase
{
    /// <summary>Real time until the signal is built.</summary>
    private const int KamikazeDelayInS = 1;

    protected override void Setup(Helper helper)
    {
        base.Setup(helper);
        foreach (TurretController turret in All<TurretController>())
            Begin(turret);

        helper.RealTimeDeferrer!.Defer(Kamikaze, KamikazeDelayInS);
    }
}
