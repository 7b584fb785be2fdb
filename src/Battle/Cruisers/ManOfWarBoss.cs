using Ironwake.Buildables.Buildings.Turrets.BarrelControllers;
using Ironwake.Buildables.Units.Ships;
using Ironwake.Buildables.Variants;
using Ironwake.Data.Settings;

namespace Ironwake.Cruisers;

/// <summary>The frame of the <see cref="ManOfWarBossUnit"/>.</summary>
public sealed class ManOfWarBoss(HullSettings settings) : BossCruiser<ArchonBattleshipController>(settings)
{
    private const float NoBuildTimeInS = 0.01f;

    /// <summary>The barrel that is weaker and slower at lower difficulties.</summary>
    public required LaserBarrelController Laser { get; init; }

    public override void AdjustStatsByDifficulty(Difficulty difficulty)
    {
        (float maxHealth, float fireRateMultiplier, float damageMultiplier) = difficulty switch
        {
            Difficulty.Harder => (Unit.MaxHealth, 1, 1),
            Difficulty.Hard => (Unit.MaxHealth * 0.4f, 0.8f, 0.84f),
            Difficulty.Normal => (Unit.MaxHealth * 0.2f, 0.625f, 0.625f),
            _ => (150_000, 1, 1),
        };

        Laser.ApplyVariantStats(new StatVariant { FireRateMultiplier = fireRateMultiplier, DamageMultiplier = damageMultiplier });
        SetMaxHealth(maxHealth);
        Unit.BuildTimeInS = NoBuildTimeInS;
    }

    protected override float FollowHealth(float unitHealth) => unitHealth;
}
