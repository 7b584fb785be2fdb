using Ironwake.Engine;

namespace Ironwake.Buildables.Buildings.Shields;

/// <summary>A building that holds up a shield from its completion to its end. The shield lies on an object below it.</summary>
public abstract class ShieldBuilding<TShield>(BuildingSettings settings) : Building(settings) where TShield : Shield
{
    public TShield Shield { get; private set; } = null!;

    public override TargetValue TargetValue => TargetValue.Medium;

    public override bool IsBoostable => true;

    public override void StaticInitialise(SceneObject parent, HealthBarController healthBar)
    {
        base.StaticInitialise(parent, healthBar);
        Shield = SceneObject.GetRequiredComponentInChildren<TShield>();
        Shield.StaticInitialise();
        Shield.SceneObject.IsActive = false;
    }

    public override void Activate(BuildingActivationArgs activationArgs)
    {
        base.Activate(activationArgs);
        InitialiseShield();
        LocalBoosterBoostableGroup.AddBoostable(Shield.Stats);
        if (IsBoostable)
            LocalBoosterBoostableGroup.AddBoostProvidersList(CruiserSpecificFactories.GlobalBoostProviders.ShieldRechargeRateBoostProviders);
    }

    protected abstract void InitialiseShield();

    protected override void OnBuildableCompleted()
    {
        base.OnBuildableCompleted();
        Shield.SceneObject.IsActive = true;
        Shield.ApplyVariantStats(VariantIndex);
        if (CruiserSpecificFactories.Perks is { } perks)
            Shield.MultiplyCapacity(perks.ShieldCapacityMultiplier);
    }

    protected override void EndLife()
    {
        Shield.EndLife();
        base.EndLife();
    }
}

/// <summary>Holds a round shield over its neighbours.</summary>
public class ShieldGenerator(BuildingSettings settings) : ShieldBuilding<ShieldController>(settings)
{
    protected override void InitialiseShield() => Shield.Initialise(Faction);
}

/// <summary>Holds a round shield over a whole cruiser.</summary>
public sealed class UltraShieldGenerator(BuildingSettings settings) : ShieldGenerator(settings);

/// <summary>Holds a shield to one side.</summary>
public sealed class SectorShieldGenerator(BuildingSettings settings) : ShieldBuilding<SectorShieldController>(settings)
{
    protected override void InitialiseShield() => Shield.Initialise(Faction, TargetType.Buildings);
}

/// <summary>The shield of a <see cref="GrapheneBarrier"/>, whose health is that of its building.</summary>
public sealed class GrapheneSectorShieldController(ShieldSettings settings) : SectorShieldController(settings)
{
    public event EventHandler? ShieldDepleted;

    public event EventHandler? ShieldDamaged;

    public void SetShieldHealth(float amount) => HealthTracker.SetHealth(amount);

    protected override void OnHealthGone()
    {
        base.OnHealthGone();
        ShieldDepleted?.Invoke(this, EventArgs.Empty);
    }

    protected override void OnTakeDamage()
    {
        base.OnTakeDamage();
        ShieldDamaged?.Invoke(this, EventArgs.Empty);
    }
}
