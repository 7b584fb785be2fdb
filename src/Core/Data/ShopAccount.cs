using System.Globalization;
using Ironwake.Data.Economy;
using Ironwake.Data.Models;
using Ironwake.Engine;
using Ironwake.Online;
using Ironwake.Utils.Orbis;

namespace Ironwake.Data;

/// <summary>
/// Buys for the player, and takes over the server's prices. The saved game is the master of balances and ownership; the
/// server keeps books, and what it hasn't booked is replayed.
/// </summary>
internal sealed class ShopAccount(GameModel game, Action save)
{
    /// <summary>The remote shop's list of taunts begins with this one.</summary>
    private const int FirstHeckleOnSale = 3;

    private static readonly TimeSpan EconomySyncLimit = TimeSpan.FromSeconds(5);

    /// <summary>One purchase at a time: each sets the server's balance, and finds the last one's price taken.</summary>
    private readonly SemaphoreSlim _purchaseLock = new(1, 1);

    public VirtualShopConfig VirtualShopConfig { get; set; } = new(null);

    public EcoConfig EcoConfig { get; set; } = new(null);

    /// <summary>What the server sells, as of the last refresh that worked.</summary>
    public IReadOnlyList<VirtualPurchase> VirtualPurchaseDefinitions { get; set; } = [];

    /// <summary>Whether the server has yet to hear of a purchase, or of something that was earned.</summary>
    public bool HasOfflineTransactions =>
        game.CoinsChange > 0 || game.CreditsChange > 0 || ShopItemKind.All.Any(kind => kind.GetOutstanding(game).Count > 0);

    /// <summary>
    /// Buys an item, on the server too if it will, and tells whether the player owns it afterwards. Only a lack of
    /// funds prevents that.
    /// </summary>
    public async Task<PurchaseOutcome> Purchase(ShopItemKind kind, int index)
    {
        if (DecideAtOnce(kind, index) is { } outcome)
            return outcome;

        using (await TakePurchaseTurn())
            return DecideAtOnce(kind, index) ?? await PurchaseWithServer(kind, index);
    }

    /// <summary>The same for a player who is known to be offline: the server hears of it at a later start.</summary>
    public PurchaseOutcome PurchaseOffline(ShopItemKind kind, int index) => ApplyPurchaseLocally(kind, index, queueOutstanding: true);

    /// <summary>Has the server book what was bought without it. What it refuses is kept for the next start.</summary>
    public async Task ProcessOfflineTransactions()
    {
        Log.Information("Processing offline transactions.");
        if (VirtualPurchaseDefinitions.Count == 0)
        {
            Log.Warning("[Economy] No purchase definitions are loaded; offline transactions wait for the next start.");
            return;
        }

        // The prices have left the local balance already, and the server is about to take them.
        foreach (ShopCurrency currency in (ShopCurrency[])[ShopCurrency.Coins, ShopCurrency.Credits])
        {
            long unbooked = ShopItemKind.All.Where(kind => kind.Currency == currency)
                .Sum(kind => kind.GetOutstanding(game).Where(index => index >= 0 && index < kind.Count).Sum(kind.GetPrice));
            await EconomyManager.SetEconomyBalance(currency.Id, currency.GetBalance(game) + unbooked);
        }

        foreach (ShopItemKind kind in ShopItemKind.All)
        {
            foreach (int index in kind.GetOutstanding(game))
                await Replay(kind, index);
        }

        (game.CoinsChange, game.CreditsChange) = (0, 0);
        save();
    }

    /// <summary>Knows the outcome for what the player owns or can't afford, and nothing otherwise.</summary>
    private PurchaseOutcome? DecideAtOnce(ShopItemKind kind, int index)
    {
        if (kind.GetOwned(game).Contains(index))
            return PurchaseOutcome.Owned;
        return kind.Currency.GetBalance(game) < kind.GetPrice(index)
            ? new PurchaseOutcome(ErrorCodes.Unprocessable, "insufficient funds")
            : null;
    }

    private async Task<PurchaseOutcome> PurchaseWithServer(ShopItemKind kind, int index)
    {
        string item = kind.Name.ToLowerInvariant();
        await EnsureVirtualPurchaseDefinitionsLoaded();
        if (FindVirtualPurchaseId(kind, index) is not { } purchaseId)
        {
            Log.Warning($"[Economy] No server purchase config for {item} index={index} — local deduction only");
            return ApplyPurchaseLocally(kind, index, queueOutstanding: false);
        }

        await EconomyManager.SetEconomyBalance(kind.Currency.Id, kind.Currency.GetBalance(game));
        PurchaseOutcome outcome = await PurchaseOnServer(purchaseId);
        if (outcome.IsOwned)
        {
            Log.Information($"[Economy] Server-authoritative {item} purchase succeeded: index={index}, purchaseId={purchaseId}");
            return ApplyPurchaseLocally(kind, index, queueOutstanding: false);
        }

        if (outcome.WasOwnedBefore)
        {
            Log.Warning($"[Economy] {kind.Name} index={index} already owned on server — granting locally");
            if (!kind.GetOwned(game).Contains(index))
                kind.GetOwned(game).Add(index);
            save();
            return PurchaseOutcome.Owned;
        }

        Log.Warning($"[Economy] Server purchase FAILED for {item} index={index} (reason={outcome.FailureReason} "
            + $"msg={outcome.FailureMessage}) — completing locally");
        return ApplyPurchaseLocally(kind, index, queueOutstanding: true);
    }

    /// <remarks>The funds are checked again: seconds may have passed since the tap.</remarks>
    private PurchaseOutcome ApplyPurchaseLocally(ShopItemKind kind, int index, bool queueOutstanding)
    {
        if (DecideAtOnce(kind, index) is { } outcome)
            return outcome;

        kind.Currency.Take(game, kind.GetPrice(index), isUnbooked: queueOutstanding);
        kind.GetOwned(game).Add(index);
        if (queueOutstanding)
            kind.AddOutstanding(game, index);
        save();
        return PurchaseOutcome.Owned;
    }

    private async Task Replay(ShopItemKind kind, int index)
    {
        Log.Information($"Reconciling offline {kind.Name} {index}");
        using (await TakePurchaseTurn())
        {
            if (FindVirtualPurchaseId(kind, index) is not { } id
                || await PurchaseOnServer(id) is { IsOwned: true } or { WasOwnedBefore: true })
                kind.RemoveOutstanding(game, index);
            else
                Log.Warning($"FAILED: Reconciling {kind.Name} {index}, will retry next time the game is run.");
        }
    }

    private async Task EnsureVirtualPurchaseDefinitionsLoaded()
    {
        if (VirtualPurchaseDefinitions.Count == 0)
            await RefreshEconomyConfiguration();

        // A refresh that took too long may have ended since.
        if (VirtualPurchaseDefinitions.Count == 0)
            VirtualPurchaseDefinitions = OnlineServices.Current.Economy.Purchases;
    }

    private string? FindVirtualPurchaseId(ShopItemKind kind, int index)
    {
        string rewardId = kind.GetRewardId(index);
        foreach (VirtualPurchase purchase in VirtualPurchaseDefinitions)
        {
            try
            {
                if (ParseEconomyItems(purchase.Rewards).Exists(reward => reward.Id == rewardId))
                    return purchase.Id;
            }
            catch (Exception exception)
            {
                Log.Warning($"[Economy] Skipping broken virtual purchase '{purchase?.Id}': {exception.Message}");
            }
        }

        return null;
    }

    private static async Task<PurchaseOutcome> PurchaseOnServer(string purchaseId)
    {
        try
        {
            return await EconomyManager.MakeVirtualPurchaseAsync(purchaseId);
        }
        catch (Exception exception)
        {
            Log.Warning($"[Economy] Server purchase failed for '{purchaseId}': {exception.Message}");
            return new PurchaseOutcome(ErrorCodes.Nonsense, exception.Message);
        }
    }

    private async Task<PurchaseTurn> TakePurchaseTurn()
    {
        await _purchaseLock.WaitAsync();
        return new PurchaseTurn(_purchaseLock);
    }

    /// <summary>Asks the server what it sells. Never fails.</summary>
    public async Task RefreshEconomyConfiguration()
    {
        IEconomy economy = OnlineServices.Current.Economy;
        try
        {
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
    public Task SyncItemsCost() => SyncWhileOnline(() =>
    {
        foreach (VirtualPurchase purchase in VirtualPurchaseDefinitions)
        {
            foreach (ItemAndAmountSpec reward in ParseEconomyItems(purchase.Rewards))
            {
                foreach (ShopItemKind kind in ShopItemKind.All.Where(kind => kind.Currency == ShopCurrency.Coins))
                {
                    if (kind.FindIndex(reward.Id) is { } index)
                        SetCoinPrice(kind, index, purchase);
                }
            }
        }
    });

    /// <summary>Takes all prices from <see cref="EcoConfig"/>.</summary>
    public async Task SyncItemsCostV2()
    {
        await Task.Yield();
        if (EcoConfig.Categories is not [_, ..] categories)
        {
            Log.Warning("[Economy] SyncItemsCostV2 skipped: ecoConfig.categories is empty. (ECO_CONFIG likely missing)");
            return;
        }

        foreach (ShopItemKind kind in ShopItemKind.All.OrderBy(kind => kind.Category))
            SetPrices(kind, GetItems(categories, kind));
        save();
    }

    /// <summary>Takes the prices of the taunts in <see cref="VirtualShopConfig"/> from the server's purchases.</summary>
    public Task SyncHecklesCost() => SyncWhileOnline(() =>
    {
        foreach ((int place, ItemConfig item) in GetItems(VirtualShopConfig.Categories, ShopItemKind.Heckle).Index())
        {
            foreach (VirtualPurchase purchase in VirtualPurchaseDefinitions.Where(purchase => purchase.Id == item.Id))
                SetCoinPrice(ShopItemKind.Heckle, FirstHeckleOnSale + place, purchase);
        }
    });

    private async Task SyncWhileOnline(Action setPrices)
    {
        if (await OnlineServices.IsServerAway() || !OnlineServices.IsSignedIn)
            return;

        try
        {
            setPrices();
            save();
        }
        catch (Exception exception)
        {
            Log.Information(exception.Message);
        }
    }

    private IReadOnlyList<TItem> GetItems<TItem>(IReadOnlyList<ShopCategory<TItem>>? categories, ShopItemKind kind) =>
        categories?.ElementAtOrDefault(kind.Category)?.Items
        ?? throw new InvalidDataException($"The remote document has no list for the kind {kind.Name}.");

    private void SetCoinPrice(ShopItemKind kind, int index, VirtualPurchase purchase)
    {
        foreach (ItemAndAmountSpec cost in ParseEconomyItems(purchase.Costs).Where(cost => cost.Id == ShopCurrency.Coins.Id))
        {
            RemoteDocument.RefuseNegative([cost.Amount]);
            kind.SetPrice(index, cost.Amount);
        }
    }

    /// <remarks>A price that is no number counts as 0.</remarks>
    public static void SetPrices(ShopItemKind kind, IReadOnlyList<PriceConfig> prices)
    {
        List<int> amounts =
        [
            .. prices.Take(kind.Count)
                .Select(price => kind.Currency == ShopCurrency.Coins ? price.Coins : price.Credits)
                .Select(text => int.TryParse(text, CultureInfo.InvariantCulture, out int amount) ? amount : 0),
        ];
        RemoteDocument.RefuseNegative(amounts);
        foreach ((int index, int amount) in amounts.Index())
            kind.SetPrice(index, amount);
    }

    private readonly struct PurchaseTurn(SemaphoreSlim purchaseLock) : IDisposable
    {
        public void Dispose() => purchaseLock.Release();
    }
}
