/*
 * Loads the server's purchases into VirtualPurchaseDefinitions and sets shop prices from them or
 * from the remote documents. RefreshEconomyConfiguration has to succeed before SyncItemsCost or
 * SyncHecklesCost can change anything, since both go through that list; SyncItemsCostV2 doesn't
 * need it. Prices are written through ShopItemKind.SetPrice, and a run that gets to its end saves
 * the game. The purchase code uses the same list to find the server's id for an item.
 */
using System.Globalization;
using Ironwake.Data.Economy;
using Ironwake.Engine;
using Ironwake.Online;

namespace Ironwake.Data;

// What the server sells, and three ways to take over its prices for this run.
public static partial class DataProvider
{
    /// <summary>The remote shop's list of taunts begins with this one.</summary>
    private const int FirstHeckleOnSale = 3;

    private static readonly TimeSpan EconomySyncLimit = TimeSpan.FromSeconds(5);
    private static readonly TimeSpan ConnectionProbeLimit = TimeSpan.FromSeconds(3);

    /// <summary>What the server sells, as of the last refresh that worked.</summary>
    public static IReadOnlyList<VirtualPurchase> VirtualPurchaseDefinitions { get; set; } = [];

    /// <summary>Asks the server what it sells. Never fails.</summary>
    public static async Task RefreshEconomyConfiguration()
    {
        IEconomy economy = OnlineServices.Current.Economy;
        try
        {
            // On a timeout the list keeps what it held. EnsureVirtualPurchaseDefinitionsLoaded
            // reads the economy's purchases again if the list is still empty, which catches a sync
            // that ends late.
            if (!await economy.Sync().SucceedsWithin(EconomySyncLimit))
            {
                Log.Warning("[DataProvider] Economy configuration sync timed out, proceeding with cached/default values");
                return;
            }

            VirtualPurchaseDefinitions = economy.Purchases;
            Log.Information("[DataProvider] Economy configuration synced successfully");
        }
        catch (Exception exception)
        {
            Log.Warning($"[DataProvider] Failed to sync economy configuration: {exception.Message}. Proceeding with cached/default values.");
        }
    }

    public static List<ItemAndAmountSpec> ParseEconomyItems(IEnumerable<ItemQuantity> itemQuantities) =>
        [.. itemQuantities.Select(quantity => new ItemAndAmountSpec(quantity.Id, quantity.Amount))];

    /// <summary>Takes the prices in coins from the server's purchases.</summary>
    public static Task SyncItemsCost() => SyncWhileOnline(() =>
    {
        foreach (VirtualPurchase purchase in VirtualPurchaseDefinitions)
        {
            // Each reward that matches an item gets the purchase's full cost: one that gives two
            // items for 100 coins prices both at 100.
            foreach (ItemAndAmountSpec reward in ParseEconomyItems(purchase.Rewards))
            {
                foreach (ShopItemKind kind in ShopItemKind.All.Where(kind => kind.Currency == ShopCurrency.Coins))
                {
                    // A reward that isn't an item of this kind has no index and is skipped.
                    if (kind.FindIndex(reward.Id) is { } index)
                        SetCoinPrice(kind, index, purchase);
                }
            }
        }
    });

    /// <summary>Takes all prices from <see cref="EcoConfig"/>.</summary>
    public static async Task SyncItemsCostV2()
    {
        await Task.Yield();
        // The pattern fails for null as well as for an empty list, so a missing configuration
        // leaves prices and save untouched.
        if (EcoConfig.Categories is not [_, ..] categories)
        {
            Log.Warning("[Economy] SyncItemsCostV2 skipped: ecoConfig.categories is empty. (ECO_CONFIG likely missing)");
            return;
        }

        // A kind without a list makes GetItems throw, and nothing here catches it: the kinds
        // before it keep their new prices in memory, and SaveGame isn't reached.
        foreach (ShopItemKind kind in ShopItemKind.All.OrderBy(kind => kind.Category))
            SetPrices(kind, GetItems(categories, kind));
        SaveGame();
    }

    /// <summary>Takes the prices of the taunts in <see cref="VirtualShopConfig"/> from the server's purchases.</summary>
    public static Task SyncHecklesCost() => SyncWhileOnline(() =>
    {
        // The place in the remote list is counted from 0 and shifted to the taunt's index, so the
        // third entry prices taunt 5. Reordering that list would give prices to the wrong taunts.
        foreach ((int place, ItemConfig item) in GetItems(VirtualShopConfig.Categories, ShopItemKind.Heckle).Index())
        {
            foreach (VirtualPurchase purchase in VirtualPurchaseDefinitions.Where(purchase => purchase.Id == item.Id))
                SetCoinPrice(ShopItemKind.Heckle, FirstHeckleOnSale + place, purchase);
        }
    });

    /// <summary>
    /// Offline or signed out, it neither sets prices nor saves. If setPrices throws halfway, the
    /// exception is logged, the prices already set stay for this run and the save is skipped.
    /// </summary>
    private static async Task SyncWhileOnline(Action setPrices)
    {
        if (!await OnlineServices.Current.Probe(ConnectionProbeLimit) || !OnlineServices.IsSignedIn)
            return;

        try
        {
            setPrices();
            SaveGame();
        }
        catch (Exception exception)
        {
            Log.Information(exception.Message);
        }
    }

    /// <summary>
    /// The kind's category is its position in the remote list. A missing document, a position past
    /// the end and an entry without items all end in the same exception.
    /// </summary>
    private static IReadOnlyList<TItem> GetItems<TItem>(IReadOnlyList<ShopCategory<TItem>>? categories, ShopItemKind kind) =>
        categories?.ElementAtOrDefault(kind.Category)?.Items
        ?? throw new InvalidDataException($"The remote document has no list for the kind {kind.Name}.");

    /// <summary>
    /// Costs in other currencies are ignored, so a purchase without a cost in coins leaves the
    /// price as it was. The amount goes through RefuseNegative before it is set.
    /// </summary>
    private static void SetCoinPrice(ShopItemKind kind, int index, VirtualPurchase purchase)
    {
        foreach (ItemAndAmountSpec cost in ParseEconomyItems(purchase.Costs).Where(cost => cost.Id == ShopCurrency.Coins.Id))
        {
            RefuseNegative([cost.Amount]);
            kind.SetPrice(index, cost.Amount);
        }
    }

    /// <remarks>A price that is no number counts as 0.</remarks>
    private static void SetPrices(ShopItemKind kind, IReadOnlyList<PriceConfig> prices)
    {
        // Prices are matched to items by position. Surplus ones are cut off, and items beyond a
        // short list keep their price. Only plain whole numbers parse: "250" gives 250, but
        // "1,000" and "2.5" give 0.
        List<int> amounts =
        [
            .. prices.Take(kind.Count)
                .Select(price => kind.Currency == ShopCurrency.Coins ? price.Coins : price.Credits)
                .Select(text => int.TryParse(text, CultureInfo.InvariantCulture, out int amount) ? amount : 0),
        ];
        // The whole list is checked before the first price is set, so if the check throws, this
        // kind keeps its old prices.
        RefuseNegative(amounts);
        foreach ((int index, int amount) in amounts.Index())
            kind.SetPrice(index, amount);
    }
}
