using Ironwake.Data;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;

namespace Ironwake.Buildables.Buildings.Factories;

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
