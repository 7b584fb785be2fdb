using System.Collections.ObjectModel;
using Ironwake.Buildables.Boost;
using Ironwake.Buildables.Buildings.Turrets.Stats;

namespace Ironwake.Buildables;

// What a life makes of the template's numbers: the cruiser's changes, then a variant, with boosts on top.
public abstract partial class Buildable<TActivationArgs>
{
    private readonly List<IDamageCapability> _damageCapabilities = [];
    private readonly List<ObservableCollection<IBoostProvider>> _turretFireRateBoostProviders = [];

    private float _unboostedMaxHealth;
    private bool _immuneWhileBuilding;

    public int NumOfDronesRequired { get; set; }

    public float BuildTimeInS { get; set; }

    public float CostInDroneS => BuildTimeInS * NumOfDronesRequired;

    public override float HealthGainPerDroneS => CostInDroneS > 0 ? MaxHealth / CostInDroneS : base.HealthGainPerDroneS;

    public IReadOnlyList<IDamageCapability> DamageCapabilities { get; }

    public IBoostable BuildProgressBoostable { get; } = new Boostable(1);

    public IBoostable HealthBoostable { get; } = new Boostable(1);

    public bool IsImmuneUntilComplete => _immuneWhileBuilding && BuildableState != BuildableState.Completed;

    public override bool IsBuildingImmune => IsImmuneUntilComplete || base.IsBuildingImmune;

    protected BoostableGroup BuildRateBoostableGroup { get; private set; } = new BoostableGroup();

    protected BoostableGroup HealthBoostableGroup { get; private set; } = new BoostableGroup();

    /// <summary>Follows the boosters beside the slot. What a building puts in is boosted by them.</summary>
    protected BoostableGroup LocalBoosterBoostableGroup { get; private set; } = new BoostableGroup();

    /// <summary>The boosts of the whole cruiser that its weapons follow.</summary>
    protected IReadOnlyList<ObservableCollection<IBoostProvider>> TurretFireRateBoostProviders =>
        _turretFireRateBoostProviders;

    /// <summary>Makes a placement cheaper or dearer. Call it before the construction starts.</summary>
    public void ApplyDroneCostMultiplier(float multiplier) =>
        NumOfDronesRequired = Math.Max(1, (int)MathF.Round(NumOfDronesRequired * multiplier));

    protected override void OverrideHealth(float newMaxHealth, float health)
    {
        _unboostedMaxHealth = newMaxHealth / HealthBoostable.BoostMultiplier;
        // The bar has to know the maximum when it hears of the new health.
        MaxHealth = newMaxHealth;
        HealthBar.OverrideHealth();
        base.OverrideHealth(newMaxHealth, health);
    }

    protected void AddDamageStats(IDamageCapability damageCapability)
    {
        _damageCapabilities.Add(damageCapability);
        foreach (TargetType attackCapability in damageCapability.AttackCapabilities)
            AddAttackCapability(attackCapability);
    }

    private void TakeTemplateNumbers()
    {
        NumOfDronesRequired = Settings.NumOfDronesRequired;
        BuildTimeInS = Settings.BuildTimeInS;
        _unboostedMaxHealth = Settings.MaxHealth;
        _immuneWhileBuilding = false;
        DamageReductionMultiplier = 1;
        AoeDamageReductionMultiplier = 1;
    }

    private void ApplySpecializedModifiers(GlobalBoostProviders boostProviders)
    {
        if (!boostProviders.SpecializedBuildableBoosts.TryGetValue(PrefabName, out SpecializedBuildableModifiers? modifiers))
            return;

        if (modifiers.DroneRequirementOverride >= 1)
            NumOfDronesRequired = modifiers.DroneRequirementOverride;
        BuildTimeInS *= modifiers.BuildTimeMultiplier;
        _unboostedMaxHealth *= modifiers.HealthMultiplier;
    }

    private void FollowBoosts(GlobalBoostProviders boostProviders)
    {
        LocalBoosterBoostableGroup = new BoostableGroup();
        BuildRateBoostableGroup = new BoostableGroup();
        BuildRateBoostableGroup.AddBoostable(BuildProgressBoostable);
        HealthBoostableGroup = new BoostableGroup();
        HealthBoostableGroup.AddBoostable(HealthBoostable);
        _turretFireRateBoostProviders.Clear();

        foreach (BoostType boostType in Settings.BoostTypes)
        {
            ObservableCollection<IBoostProvider> providers = boostProviders.BoostTypeToBoostProvider(boostType);
            switch ((int)boostType)
            {
                case >= 100 and < 200:
                    BuildRateBoostableGroup.AddBoostProvidersList(providers);
                    break;
                case >= 200 and < 300:
                    _turretFireRateBoostProviders.Add(providers);
                    break;
                case >= 300 and < 400:
                    HealthBoostableGroup.AddBoostProvidersList(providers);
                    break;
            }
        }

        if (_turretFireRateBoostProviders.Count == 0)
            _turretFireRateBoostProviders.Add(boostProviders.DummyBoostProviders);

        HealthBoostableGroup.BoostChanged += OnHealthBoostChanged;
        UpdateMaxHealth();
    }

    private void ReleaseBoosts()
    {
        HealthBoostableGroup.BoostChanged -= OnHealthBoostChanged;
        HealthBoostableGroup.CleanUp();
        BuildRateBoostableGroup.CleanUp();
        LocalBoosterBoostableGroup.CleanUp();
    }

    private void OnHealthBoostChanged(object? sender, EventArgs e) => UpdateMaxHealth();

    private void UpdateMaxHealth()
    {
        MaxHealth = _unboostedMaxHealth * HealthBoostable.BoostMultiplier;
        HealthTracker.OverrideMaxHealth(MaxHealth);
        HealthBar.OverrideHealth();
        RepairCommand.EmitCanExecuteChanged();
    }
}
