using Ironwake.Data.Models.PrefabKeys;
using static Ironwake.Data.Static.StaticPrefabKeys;

namespace Ironwake.Gauntlet;

/// <summary>The fixed numbers and lists of the Gauntlet.</summary>
public static class GauntletConstants
{
    public const int StartingCredits = 50;
    public const int StartingHullMaxHp = 3500;
    public const int DefaultExoIndex = 0;
    public const int NoBodykitIndex = -1;

    /// <summary>The first cards of the deck are the hand.</summary>
    public const int VisibleHandSize = 5;

    public const int ShopBuildableCount = 5;
    public const int ShopHullCount = 2;

    /// <summary>What a coin counts in credits where offers are put in order.</summary>
    public const int HullCoinToCreditSortMultiplier = 50;

    public const int PlayerShipCap = 10;
    public const int PlayerAircraftCap = 50;
    public const int HullRepairCreditsPer100Hp = 10;
    public const float SellPriceFraction = 1f / 3;

    public static HullKey StartingHull => Hulls.Trident;

    public static IReadOnlyList<BuildingKey> StarterDeckBuildings { get; } =
    [
        Buildings.CreditGenerator2, Buildings.DroneStation, Buildings.AirTurret, Buildings.ShipTurret,
        Buildings.Artillery,
    ];

    public static IReadOnlyList<UnitKey> StarterDeckUnits { get; } = [Units.AttackBoat, Units.AttackBoat];

    public static IReadOnlySet<GauntletVariantType> BannedVariants { get; } = new HashSet<GauntletVariantType>();

    public static IReadOnlyList<GauntletVariantType> RareVariants { get; } =
    [
        GauntletVariantType.Robust, GauntletVariantType.RapidFire, GauntletVariantType.LongRange,
        GauntletVariantType.Damaging, GauntletVariantType.Power, GauntletVariantType.DoubleShot,
    ];

    public static IReadOnlyList<GauntletVariantType> EpicVariants { get; } =
        [GauntletVariantType.Sniper, GauntletVariantType.Overclocked, GauntletVariantType.TripleShot, GauntletVariantType.Refined];

    public static IReadOnlyList<GauntletVariantType> LegendaryVariants { get; } =
        [GauntletVariantType.Ultra, GauntletVariantType.UltraRefined];
}
