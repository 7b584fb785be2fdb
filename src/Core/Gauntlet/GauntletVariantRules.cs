using Ironwake.Data.Models.Gauntlet;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;
using Ironwake.Utils;

namespace Ironwake.Gauntlet;

/// <summary>Which variants the cards of a Gauntlet run can have, and how good each is.</summary>
public static class GauntletVariantRules
{
    private static readonly string[] BuildStateVariants =
        [VariantTypes.QuickBuild, VariantTypes.Hardened, VariantTypes.UltraHardened];

    public static GauntletGrade GetGrade(GauntletVariantType variant) =>
        Enum.GetValues<GauntletGrade>().FirstOrDefault(grade => GetVariantPoolForGrade(grade).Contains(variant));

    public static IReadOnlyList<GauntletVariantType> GetVariantPoolForGrade(GauntletGrade grade) => grade switch
    {
        GauntletGrade.Common => [GauntletVariantType.None],
        GauntletGrade.Rare => GauntletConstants.RareVariants,
        GauntletGrade.Epic => GauntletConstants.EpicVariants,
        GauntletGrade.Legendary => GauntletConstants.LegendaryVariants,
        _ => throw new ArgumentOutOfRangeException(nameof(grade), grade, null),
    };

    public static GauntletVariantType GetVariantForGrade(GauntletGrade grade, SeededRandom random) => random.Pick(GetVariantPoolForGrade(grade));

    /// <summary>A variant of the grade that the catalogue has for the building or unit. Without one nothing is drawn.</summary>
    public static GauntletVariantType ResolveAvailableVariant(BuildableKey key, GauntletGrade grade, SeededRandom random)
    {
        GauntletVariantType[] candidates =
            [.. GetVariantPoolForGrade(grade).Where(variant => new GauntletDeckCard(key, variant).TryGetVariantIndex(out _))];
        return candidates.Length == 0 ? GauntletVariantType.None : random.Pick(candidates);
    }

    /// <summary>A card of the grade, or a plain one if the building or unit has no such variant.</summary>
    public static GauntletDeckCard RollCard(BuildableKey key, GauntletGrade grade, SeededRandom random) =>
        new(key, ResolveAvailableVariant(key, grade, random));

    /// <summary>Whether a kind of variant is about the time under construction. Those are never dealt.</summary>
    public static bool IsBuildStateVariant(string? variantName) =>
        BuildStateVariants.Contains(variantName, StringComparer.OrdinalIgnoreCase);

    public static bool IsBanned(GauntletVariantType variant) => GauntletConstants.BannedVariants.Contains(variant);

    public static bool IsAllowedInGauntlet(GauntletVariantType variant) => !IsBanned(variant);

    public static float GetAccuracyMultiplier(GauntletVariantType variant, float templateAccuracyMultiplier) =>
        variant == GauntletVariantType.Sniper ? 1 : templateAccuracyMultiplier;
}

/// <summary>The variants that cards of a Gauntlet run can have. The numbers are part of the saved game.</summary>
public enum GauntletVariantType
{
    None = 0,
    Robust = 1,
    RapidFire = 2,
    LongRange = 3,
    Damaging = 4,
    Power = 5,
    DoubleShot = 6,
    Sniper = 7,
    Overclocked = 8,
    TripleShot = 9,
    Refined = 10,
    Ultra = 11,
    UltraRefined = 12,
}
