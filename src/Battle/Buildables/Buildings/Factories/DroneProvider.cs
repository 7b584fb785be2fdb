using Ironwake.Buildables.Variants;
using Ironwake.Data;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;
using Ironwake.UI.Sound;
using Ironwake.Utils.Factories;

namespace Ironwake.Buildables.Buildings.Factories;

/// <summary>A building that adds to its cruiser's drones. When it goes, they all go with it.</summary>
public abstract class DroneProvider(BuildingSettings settings) : Building(settings)
{
    public override TargetValue TargetValue => TargetValue.Medium;

    /// <summary>The drones that the cruiser has from it now.</summary>
    public int TotalDronesProvided { get; private set; }

    /// <summary>Takes the number that the device that simulates has found. The cruiser's crew is told apart from it.</summary>
    public void ShowDronesProvided(int total)
    {
        bool hasGrown = total > TotalDronesProvided;
        TotalDronesProvided = total;
        if (hasGrown)
            OnMoreDrones();
    }

    protected virtual void OnMoreDrones() { }

    protected void ProvideDrones(int numOfDrones)
    {
        if (!FactoryProvider.Role.IsSimulating)
            return;

        TotalDronesProvided += numOfDrones;
        ParentCruiser!.DroneManager.NumOfDrones += numOfDrones;
        if (numOfDrones > 0)
            OnMoreDrones();
    }

    protected override void EndLife()
    {
        if (TotalDronesProvided > 0)
            ProvideDrones(-TotalDronesProvided);
        base.EndLife();
    }
}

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

/// <summary>The rules by which a bigger drone station takes the place of a smaller one.</summary>
public static class DroneStationUpgrade
{
    /// <summary>The share of its usual drones that the new station needs.</summary>
    public const float CostMultiplier = 0.8f;

    public static IReadOnlyList<(BuildingKey Key, int Drones)> Tiers { get; } =
    [
        (StaticPrefabKeys.Buildings.DroneStation, 2),
        (StaticPrefabKeys.Buildings.DroneStation4, 4),
        (StaticPrefabKeys.Buildings.DroneStation6, 6),
        (StaticPrefabKeys.Buildings.DroneStation8, 8),
    ];

    public static bool IsHigherTier(int currentDrones, int candidateDrones) => candidateDrones > currentDrones;

    /// <param name="isAvailable">Which tiers may be offered; by default those that are unlocked.</param>
    public static IReadOnlyList<BuildingKey> GetUpgradeKeys(int currentDrones, Func<BuildingKey, bool>? isAvailable = null) =>
        [.. Tiers.Where(tier => IsHigherTier(currentDrones, tier.Drones)).Select(tier => tier.Key).Where(isAvailable ?? IsUnlocked)];

    public static bool HasHigherTierOptions(int currentDrones) => GetUpgradeKeys(currentDrones).Count > 0;

    /// <summary>Without a saved game, everything is.</summary>
    public static bool IsUnlocked(BuildingKey key) => !DataProvider.IsGameLoaded || DataProvider.GameModel.IsBuildingUnlocked(key);

    public static int GetDiscountedDroneCost(int fullDroneCost) => Math.Max(1, (int)MathF.Round(fullDroneCost * CostMultiplier));

    /// <summary>The drones that the cruiser must have now: a finished station takes its own along when it makes room.</summary>
    public static int GetAffordabilityDroneCost(int discountedCost, bool isSourceCompleted, int sourceDrones) =>
        isSourceCompleted ? discountedCost + sourceDrones : discountedCost;
}

/// <summary>
/// Gives its cruiser one drone after the other, up to a limit. The drones that are seen at work come from another
/// <c>DroneFactory</c>.
/// </summary>
public sealed class DroneFactory(BuildingSettings settings) : DroneProvider(settings)
{
    private const float SecondsPerMinute = 60;

    private float _timeSinceLastDroneInS;

    public required float DronesPerMinute { get; init; }

    public required int MaxDrones { get; init; }

    protected override void ResetToTemplate()
    {
        base.ResetToTemplate();
        _timeSinceLastDroneInS = 0;
    }

    protected override void OnStep()
    {
        if (BuildableState != BuildableState.Completed || TotalDronesProvided >= MaxDrones || !FactoryProvider.Role.IsSimulating)
            return;

        _timeSinceLastDroneInS += Time.DeltaTime;
        if (_timeSinceLastDroneInS < SecondsPerMinute / DronesPerMinute)
            return;

        _timeSinceLastDroneInS = 0;
        ProvideDrones(1);
    }

    protected override void OnMoreDrones() =>
        CruiserSpecificFactories.BuildableEffectsSoundPlayer.PlaySound(PrioritisedSoundKeys.Completed.Buildings.DroneStation);
}
