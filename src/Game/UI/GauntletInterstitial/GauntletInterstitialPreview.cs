using Ironwake.Data.Models.Gauntlet;
using Ironwake.Gauntlet;

namespace Ironwake.UI.GauntletInterstitial;

/// <summary>For designers: a throw-away run at any round, and a report of what it would be offered.</summary>
public static class GauntletInterstitialPreview
{
    public const int MinRound = 1;
    public const int PreviewCoins = 99;

    public static int ClampRound(int round) => Math.Max(MinRound, round);

    public static int NudgeRound(int round, int delta) => ClampRound(round + delta);

    public static GauntletRunModel CreatePreviewRun(int round, int seed)
    {
        GauntletRunModel run = GauntletRunSeeder.CreateRunAtRound(GauntletConstants.DefaultExoIndex, ClampRound(round), seed);
        run.Coins = PreviewCoins;
        GauntletEconomy.SnapshotRoundStartWallet(run);
        return run;
    }

    public static string BuildReport(int round, IReadOnlyList<GauntletPerkOffer> perks, IReadOnlyList<GauntletShopOffer> shop) =>
        $"[GauntletPreview] Round {ClampRound(round)}  weights C/R/E/L = {string.Join('/', GauntletRarityRoller.GetWeightsForRound(round))}"
        + $"\n  Perks:{List(perks, offer => $"{offer.PerkType} {offer.Grade}")}"
        + $"\n  Shop:{List(shop, FormatShopOffer)}";

    public static string FormatShopOffer(GauntletShopOffer offer)
    {
        if (offer.IsHull)
            return $"{offer.Hull.PrefabName} {offer.CoinPrice}c";

        GauntletVariantType variant = offer.Card.Variant;
        string kind = variant == GauntletVariantType.None ? $"{GauntletVariantRules.GetGrade(variant)}" : $"{variant}";
        return $"{offer.Card.PrefabName} {kind} ${offer.CreditPrice}";
    }

    private static string List<T>(IReadOnlyList<T> offers, Func<T, string> describe) =>
        offers.Count == 0 ? " (none)" : string.Concat(offers.Select(offer => $"  {describe(offer)}"));
}
