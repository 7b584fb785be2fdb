using Ironwake.Data;
using Ironwake.Data.Models.PrefabKeys;
using static Ironwake.Data.Static.StaticPrefabKeys;

namespace Ironwake.Gauntlet;

/// <summary>The fixed numbers and lists of the Gauntlet.</summary>
public static class GauntletConstants
{
    public const int StartingCredits = 50;
    public const int StartingHullMaxHp = 3500;
    public const int DefaultExoIndex = 0;
    public const int NoBodykitIndex = BodykitData.None;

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

/// <summary>How enemies grow from round to round.</summary>
public static class GauntletEnemyScale
{
    private const float GrowthPerRound = 0.04f;
    private const int FirstHardRound = 31;
    private const float HardRoundMultiplier = 1.25f;
    private const int RoundsPerBand = 10;

    /// <summary>Rounds 1 to 10 are band 0, 11 to 20 band 1, and so on.</summary>
    public static int GetBand(int round) => Math.Max(0, round - 1) / RoundsPerBand;

    /// <param name="round">Counted from 1.</param>
    public static float GetEnemyPowerMultiplier(int round)
    {
        if (round < 1)
            throw new ArgumentOutOfRangeException(nameof(round), round, "Round must be >= 1");

        float multiplier = 1 + GrowthPerRound * (round - 1);
        return round < FirstHardRound ? multiplier : multiplier * HardRoundMultiplier;
    }

    public static float ScaleStat(float baseStat, int round) => GetEnemyPowerMultiplier(round) * baseStat;

    /// <summary>The share of its health that a boss has. From round 15 on it has all.</summary>
    public static float GetBossHullHealthMultiplier(int round) => round switch
    {
        <= 5 => 0.4f + 0.05f * Math.Max(0, round - 1),
        < 15 => 0.6f + 0.04f * (round - 5),
        _ => 1,
    };
}

/// <summary>What the player does between two rounds, in this order.</summary>
public enum GauntletInterstitialStep
{
    Perk = 0,
    Shop = 1,
    Sort = 2,

    /// <summary>Nothing is left but to go on or to leave.</summary>
    Gate = 3,
}
