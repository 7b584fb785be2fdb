using System.Collections.ObjectModel;
using Ironwake.Buildables.Boost;
using Ironwake.Buildables.Variants;
using Ironwake.Engine;

namespace Ironwake.Buildables.Buildings;

/// <summary>A building that makes others faster from its completion to its end. Several of them multiply.</summary>
public abstract class Booster(BuildingSettings settings) : Building(settings)
{
    /// <summary>The object, if there is one, that is shown while it boosts.</summary>
    public const string GlowChildName = "LocalBoosterMasterGlow";

    private readonly List<ObservableCollection<IBoostProvider>> _boosted = [];

    private IBoostProvider _boostProvider = null!;
    private SceneObject? _boosterGlow;
    private float _variantBoostMultiplier = 1;

    public required float BoostMultiplier { get; init; }

    public override void StaticInitialise(SceneObject parent, HealthBarController healthBar)
    {
        base.StaticInitialise(parent, healthBar);
        _boosterGlow = SceneObject.FindChild(GlowChildName);
        ShowGlow(false);
    }

    public override void ApplyVariantStats(StatVariant statVariant)
    {
        base.ApplyVariantStats(statVariant);
        if (statVariant.BoostMultiplier > 0)
            _variantBoostMultiplier = statVariant.BoostMultiplier;
    }

    /// <summary>The boosts to which it adds its own.</summary>
    protected abstract IEnumerable<ObservableCollection<IBoostProvider>> FindBoosted();

    protected void ShowGlow(bool isShown) => _boosterGlow?.IsActive = isShown;

    protected override void ResetToTemplate()
    {
        base.ResetToTemplate();
        _variantBoostMultiplier = 1;
    }

    protected override void OnBuildableCompleted()
    {
        base.OnBuildableCompleted();

        _boostProvider = new BoostProvider(BoostMultiplier * _variantBoostMultiplier);
        _boosted.AddRange(FindBoosted());
        foreach (ObservableCollection<IBoostProvider> boosts in _boosted)
            boosts.Add(_boostProvider);
        ShowGlow(true);
    }

    protected override void EndLife()
    {
        base.EndLife();

        foreach (ObservableCollection<IBoostProvider> boosts in _boosted)
            boosts.Remove(_boostProvider);
        _boosted.Clear();
        ShowGlow(false);
    }
}

/// <summary>Boosts the slots before and behind its own.</summary>
public sealed class LocalBoosterController(BuildingSettings settings) : Booster(settings)
{
    public override bool IsBoostable => true;

    protected override IEnumerable<ObservableCollection<IBoostProvider>> FindBoosted() =>
        ParentSlot?.NeighbouringSlots.Select(slot => slot.BoostProviders) ?? [];
}

/// <summary>Boosts every slot of its cruiser.</summary>
public sealed class GlobalBoosterController(BuildingSettings settings) : Booster(settings)
{
    public override bool IsBoostable => true;

    protected override IEnumerable<ObservableCollection<IBoostProvider>> FindBoosted() =>
        ParentCruiser?.SlotAccessor?.GetEverySlot().Select(slot => slot.BoostProviders) ?? [];
}

/// <summary>Makes all aircraft of its side fly faster.</summary>
public sealed class ControlTowerController(BuildingSettings settings) : Booster(settings)
{
    protected override IEnumerable<ObservableCollection<IBoostProvider>> FindBoosted() =>
        [CruiserSpecificFactories.GlobalBoostProviders.AircraftBoostProviders];
}
