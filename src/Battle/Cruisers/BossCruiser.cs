using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Buildables.Buildings.Turrets.BarrelControllers;
using Ironwake.Buildables.Units;
using Ironwake.Buildables.Units.Ships;
using Ironwake.Buildables.Variants;
using Ironwake.Data.Settings;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Utils.Factories;

namespace Ironwake.Cruisers;

/// <summary>
/// A cruiser that is only the frame of a giant ship: that is what is seen and hit, and the frame follows its health. It
/// repairs nothing.
/// </summary>
public abstract class BossCruiser<TUnit>(HullSettings settings) : Cruiser(settings) where TUnit : UnfurlingShipController
{
    private bool _started;

    /// <summary>The ship. It lies in a wrapper below the hull, beside its health bar.</summary>
    public required TUnit Unit { get; init; }

    public override bool IsCruiser => false;

    public override Colour Color
    {
        set => Unit.Color = value;
    }

    public override void StaticInitialise()
    {
        base.StaticInitialise();
        SceneObject.GetRequiredComponentInChildren<UnitWrapper>().StaticInitialise();
    }

    public override void Initialise(CruiserArgs args)
    {
        base.Initialise(args);
        Unit.Initialise(args.UiManager);
        Unit.Activate(this, args.EnemyCruiser, args.CruiserSpecificFactories);
        Unit.ActivateAsBoss();
        Unit.Destroyed += OnUnitDestroyed;
        _started = true;
        OverrideMaxHealthAndFill(Unit.MaxHealth);

        // The hull's picture is for screens and for the wreck, and a cruiser's health is shown by the battle's panel.
        Unit.HealthBar.SceneObject.IsActive = false;
        SceneObject.GetRequiredComponent<SpriteRenderer>().IsEnabled = false;
    }

    /// <summary>It is the ship that takes the hits.</summary>
    public override void SetHealthState(HealthTrackerState state)
    {
        base.SetHealthState(state);
        Unit.SetHealthState(state);
    }

    /// <summary>The health that the frame is to have now.</summary>
    protected abstract float FollowHealth(float unitHealth);

    protected void SetMaxHealth(float maxHealth)
    {
        Unit.OverrideMaxHealthAndFill(maxHealth);
        OverrideMaxHealthAndFill(maxHealth);
    }

    protected override void OnStep()
    {
        if (_started && FactoryProvider.Role.IsSimulating)
            FollowUnit();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Unit.Destroyed -= OnUnitDestroyed;
        Unit.RemoveFromScene();
    }

    private void OnUnitDestroyed(object? sender, DestroyedEventArgs e) => FollowUnit();

    private void FollowUnit()
    {
        float health = FollowHealth(Unit.Health);
        if (!IsDestroyed && health != Health)
            HealthTracker.SetHealth(health);
    }
}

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
