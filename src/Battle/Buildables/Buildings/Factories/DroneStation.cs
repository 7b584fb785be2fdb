using Ironwake.Buildables.Variants;
using Ironwake.Data.Static;
using Ironwake.Utils.Factories;

namespace Ironwake.Buildables.Buildings.Factories;

/// <summary>Gives its cruiser a fixed number of drones.</summary>
public sealed class DroneStation(BuildingSettings settings) : DroneProvider(settings)
{
    private const float QuickBuildMultiplier = 0.5f;

    private float _variantDronesMultiplier = 1;

    /// <summary>What a station of this tier gives if it is no variant.</summary>
    public required int NumOfDronesProvided { get; init; }

    private bool IsQuickBuild => VariantType == VariantTypes.QuickBuild && FactoryProvider.Rules.QuickBuildHalvesDrones;

    public override void ApplyVariantStats(StatVariant statVariant)
    {
        base.ApplyVariantStats(statVariant);
        if (statVariant.DronesProvidedMultiplier > 0)
            _variantDronesMultiplier = statVariant.DronesProvidedMultiplier;
    }

    protected override void ResetToTemplate()
    {
        base.ResetToTemplate();
        _variantDronesMultiplier = 1;
    }

    protected override void OnBuildableCompleted()
    {
        ProvideDrones((int)((IsQuickBuild ? QuickBuildMultiplier : _variantDronesMultiplier) * NumOfDronesProvided));
        base.OnBuildableCompleted();
    }

    protected override void OnSingleClick()
    {
        base.OnSingleClick();
        if (Faction == FactoryProvider.Role.OwnFaction)
            UIManager?.ShowDroneStationUpgrades(this);
    }
}
