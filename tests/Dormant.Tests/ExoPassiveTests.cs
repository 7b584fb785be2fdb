using Ironwake.Buildables.Boost;
using Ironwake.Gauntlet.Passives;

namespace Ironwake.Tests.Gauntlet;

public sealed class ExoPassiveTests
{
    [Theory]
    [InlineData(1, ExoPassiveType.UnitDamage, ExoPassiveType.ShieldRechargeRate, ExoPassiveType.RocketFireRate, new[] { 1.1f, 1.12f })]
    [InlineData(13, ExoPassiveType.CruiserHP, ExoPassiveType.DefenseTurretFireRate, ExoPassiveType.DroneRepairSpeed, new[] { 1.1f })]
    [InlineData(31, ExoPassiveType.UltraDamage, ExoPassiveType.UltraFireRate, ExoPassiveType.AircraftUnitFireRate, new[] { 1.1f, 1.12f })]
    [InlineData(50, ExoPassiveType.DefenseTurretBurstSize, ExoPassiveType.UnitHP, ExoPassiveType.RocketFireRate, new[] { 1.12f })]
    public void ACaptainHasAPassiveOfEachTier(int captain, ExoPassiveType s, ExoPassiveType a, ExoPassiveType b, float[] rates)
    {
        ExoPassiveSystem passives = new(captain);
        GlobalBoostProviders boosts = new();
        passives.ApplyToGlobalBoostProviders(boosts);
        Assert.Equal(new ExoPassiveAssignment(s, a, b), passives.Assignment);
        Assert.Equal(rates, boosts.AircraftBoostProviders.Select(provider => provider.BoostMultiplier));
        Assert.Equal(s == ExoPassiveType.DefenseTurretBurstSize ? 1 : 0, ExoPassiveCatalog.GetBurstBonus(s));
    }
}
