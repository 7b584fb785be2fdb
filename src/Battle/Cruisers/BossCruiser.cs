using Ironwake.Buildables;
using Ironwake.Buildables.Units;
using Ironwake.Buildables.Units.Ships;
using Ironwake.Effects;
using Ironwake.Effects.ParticleSystems;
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

    /// <summary>The hull's picture shows the ship unfolded.</summary>
    public override void ShapeWreck(CruiserDeathExplosion wreck)
    {
        if (!Unit.HasUnfurled)
            wreck.CopyPose(Unit.Silhouette);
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
