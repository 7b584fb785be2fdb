namespace Ironwake.Scenes.Test.Aircraft.Kamikaze;

/// <summary>One of the aircraft is damaged, so that it smokes while it dives.</summary>
internal sealed class SmokingKamikazeTestGod : KamikazeTestGod
{
    public required IUnit SmokingAircraft { get; init; }

    protected override void Setup(Helper helper)
    {
        base.Setup(helper);
        SmokingAircraft.CompletedBuildable += (_, _) => SmokingAircraft.TakeDamage(SmokingAircraft.Health / 2, damageSource: null);
    }
}
