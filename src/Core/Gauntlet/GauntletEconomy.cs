using Ironwake.Data;
using Ironwake.Data.Models.Gauntlet;
using Ironwake.Data.Models.PrefabKeys;

namespace Ironwake.Gauntlet;

/// <summary>The wallet and the prices of a Gauntlet run. A run that has ended earns nothing.</summary>
public static class GauntletEconomy
{
    public const int WeakUnitKillCredits = 6;
    public const int FrigateKillCredits = 18;
    public const int DestroyerKillCredits = 36;
    public const int ManOfWarClassKillCredits = 100;
    public const int FallbackHullCoinCost = 10;
    public const float FallbackDroneSeconds = 10;

    private const float SurchargePerGrade = 0.5f;
    private const int PlacementsPerBuyPrice = 10;
    private const int DiscardsPerBuyPrice = 20;
    private const int PermanentSellPercent = 40;
    private const float TierCredits = 20;
    private const float TierGrowthPerRound = 0.08f;
    private const int BudgetPerRound = 35;
    private const int FirstPreBossGrant = 60;
    private const int PreBossGrantPerRound = 12;

    private static readonly float[] PriceTiers = [1, 2.5f, 5];

    // The first that a template's name holds counts.
    private static readonly (string Name, int Credits)[] KillCredits =
    [
        ("Mannowar", ManOfWarClassKillCredits), ("ManOfWar", ManOfWarClassKillCredits),
        ("Destroyer", DestroyerKillCredits), ("Frigate", FrigateKillCredits),
    ];

    public static event EventHandler? WalletChanged;

    public static void GrantCredits(GauntletRunModel run, int amount) => Grant(run, coins: 0, credits: amount);

    public static void GrantCoins(GauntletRunModel run, int amount) => Grant(run, coins: amount, credits: 0);

    /// <summary>Pays what the perks earn in every round.</summary>
    public static void ApplyEndOfRoundIncome(GauntletRunModel run) => Grant(
        run,
        GauntletPerkCatalog.GetStackedWalletGrant(run, GauntletPerkType.CoinsPerRound),
        GauntletPerkCatalog.GetStackedWalletGrant(run, GauntletPerkType.CreditsPerRound));

    /// <summary>Remembers the wallet; whoever loses the round gets it back.</summary>
    public static void SnapshotRoundStartWallet(GauntletRunModel run)
    {
        run.BankedCredits = run.Credits;
        run.BankedCoins = run.Coins;
    }

    public static void BankWalletOnAbandon(GauntletRunModel run) => SnapshotRoundStartWallet(run);

    public static void BankWalletOnDeath(GauntletRunModel run)
    {
        run.Credits = run.BankedCredits;
        run.Coins = run.BankedCoins;
    }

    private static void Grant(GauntletRunModel run, int coins, int credits)
    {
        if (!run.RunInProgress || (coins <= 0 && credits <= 0))
            return;

        run.Coins += Math.Max(0, coins);
        run.Credits += Math.Max(0, credits);
        WalletChanged?.Invoke(null, EventArgs.Empty);
    }

    // What things cost and earn. A card's price doesn't depend on the round.

    public static BuildableDisplayEntry? GetCardCatalogEntry(GauntletDeckCard card) =>
        card.IsBuilding ? DisplayCatalogProvider.GetBuildingEntry(card.BuildingKey) : DisplayCatalogProvider.GetUnitEntry(card.UnitKey);

    public static float GetCardDroneSeconds(GauntletDeckCard card) =>
        GetCardCatalogEntry(card) is { } entry ? Math.Max(1, entry.BuildTimeInS * entry.DronesRequired) : FallbackDroneSeconds;

    public static GauntletGrade GetCardGrade(GauntletDeckCard card) => GauntletVariantRules.GetGrade(card.Variant);

    public static int ComputeBuyPrice(float droneSeconds, GauntletGrade grade) =>
        (int)Math.Round((1 + SurchargePerGrade * (int)grade) * Math.Max(1, droneSeconds));

    public static int ComputePlacementPrice(int buyPrice) => Math.Max(1, buyPrice / PlacementsPerBuyPrice);

    public static int GetBuyPrice(GauntletDeckCard card) => ComputeBuyPrice(GetCardDroneSeconds(card), GetCardGrade(card));

    public static int GetPlacementPrice(GauntletDeckCard card) => ComputePlacementPrice(GetBuyPrice(card));

    /// <summary>What a card fetches between rounds.</summary>
    public static int GetPermanentSellPrice(GauntletDeckCard card) =>
        card.WasGiven ? 0 : Math.Max(1, GetBuyPrice(card) * PermanentSellPercent / 100);

    public static int GetDiscardPrice(GauntletDeckCard card) => Math.Max(1, GetBuyPrice(card) / DiscardsPerBuyPrice);

    public static int GetSellPrice(int purchasePrice) => (int)(purchasePrice * GauntletConstants.SellPriceFraction);

    public static int GetShopTierPrice(int round, int tierIndex) => (int)((1 + TierGrowthPerRound * round) * (PriceTiers[tierIndex] * TierCredits));

    public static int GetRoundCreditBudget(int round, int performanceBonus) =>
        performanceBonus + BudgetPerRound * round + GauntletConstants.StartingCredits;

    public static int GetPreBossCreditGrant(int round) => FirstPreBossGrant + PreBossGrantPerRound * Math.Max(0, round - 1);

    public static int GetKillCredits(string unitName) => KillCredits
        .Where(kind => unitName.Contains(kind.Name, StringComparison.OrdinalIgnoreCase))
        .Select(kind => kind.Credits)
        .FirstOrDefault(WeakUnitKillCredits);

    /// <summary>A hull's full health; one that the catalogue lacks has as much as a run starts with.</summary>
    public static int GetHullMaxHp(HullKey? hull)
    {
        DisplayCatalogProvider.EnsureLoaded();
        return DisplayCatalogProvider.GetHull(hull?.PrefabPath) is { MaxHealth: >= 1 } entry
            ? (int)entry.MaxHealth
            : GauntletConstants.StartingHullMaxHp;
    }

    public static int GetHullRepairCost(int currentHp, int maxHp) =>
        (int)Math.Ceiling(Math.Max(0, maxHp - currentHp) * GauntletConstants.HullRepairCreditsPer100Hp / 100.0);

    public static int GetHullCoinCost(HullKey hull)
    {
        DisplayCatalogProvider.EnsureLoaded();
        return GetHullCoinCost(DisplayCatalogProvider.GetHull(hull.PrefabPath) ?? DisplayCatalogProvider.GetHullByPrefabName(hull.PrefabName));
    }

    public static int GetHullCoinCost(HullDisplayEntry? hull) =>
        hull is null ? FallbackHullCoinCost : ComputeHullCoinCost(hull.PlatformSlots, hull.DeckSlots, hull.UtilitySlots, hull.MastSlots);

    /// <summary>Two coins for a platform, one for a utility slot and half a coin for any other, rounded up.</summary>
    public static int ComputeHullCoinCost(int platformSlots, int deckSlots, int utilitySlots, int mastSlots) =>
        2 * platformSlots + utilitySlots + (deckSlots + mastSlots + 1) / 2;
}
