using System.Numerics;
using Ironwake.Buildables.Buildings.Turrets.BarrelControllers;
using Ironwake.Buildables.Units.Ships;
using Ironwake.Buildables.Variants;
using Ironwake.Data.Settings;
using Ironwake.Engine;

namespace Ironwake.Cruisers;

/// <summary>The frame of the <see cref="DerivozaUnit"/>.</summary>
public sealed class DerivozaBoss(HullSettings settings) : BossCruiser<DerivozaUnit>(settings)
{
    /// <summary>Upright it is shorter, so ships can come nearer.</summary>
    private const float RearingRetreatInM = 6.5f;

    /// <summary>The barrels that hit harder at higher difficulties.</summary>
    public required IReadOnlyList<BarrelController> Miniguns { get; init; }

    public override void Initialise(CruiserArgs args)
    {
        base.Initialise(args);
        Unit.RearingStarted += OnRearingStarted;
    }

    public override void AdjustStatsByDifficulty(Difficulty difficulty)
    {
        (float maxHealth, float damageMultiplier) = difficulty switch
        {
            Difficulty.Harder => (50_000, 2.5f),
            Difficulty.Hard => (35_000, 1.5f),
            Difficulty.Normal => (20_000, 1),
            _ => (75_000, 1),
        };

        foreach (BarrelController minigun in Miniguns)
            minigun.ApplyVariantStats(new StatVariant { DamageMultiplier = damageMultiplier });
        SetMaxHealth(maxHealth);
        Unit.BuildTimeInS = MaxHealth;
    }

    protected override float FollowHealth(float unitHealth) => MathF.Min(Health, unitHealth);

    private void OnRearingStarted(object? sender, EventArgs e) =>
        SceneObject.GetComponentInChildren<EnemyShipBlockerInitialiser>()!.Transform.Translate(new Vector2(-RearingRetreatInM, 0));
}
