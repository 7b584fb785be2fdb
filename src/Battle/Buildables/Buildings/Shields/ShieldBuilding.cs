using Ironwake.Buildables.ProgressBars;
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
