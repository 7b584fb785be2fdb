using Ironwake.Data.Economy;
using Ironwake.Engine;
using Ironwake.Online;
using Ironwake.Utils.Orbis;

namespace Ironwake.Data;

// The saved game is the master of balances and ownership. The server keeps books, and what it hasn't booked is replayed.
public static partial class DataProvider
{
    /// <summary>One purchase at a time: each sets the server's balance, and finds the last one's price taken.</summary>
    private static SemaphoreSlim _purchaseLock = new(1, 1);

    /// <summary>Whether the server has yet to hear of a purchase, or of something that was earned.</summary>
    public static bool HasOfflineTransactions =>
        GameModel.CoinsChange > 0 || GameModel.CreditsChange > 0 || ShopItemKind.All.Any(kind => kind.GetOutstanding(GameModel).Count > 0);

    public static Task<bool> PurchaseCaptain(int index) => Purchase(ShopItemKind.Captain, index);

    public static Task<bool> PurchaseHeckle(int index) => Purchase(ShopItemKind.Heckle, index);

    public static Task<bool> PurchaseBodykit(int index) => Purchase(ShopItemKind.Bodykit, index);

    public static Task<bool> PurchaseVariant(int index) => Purchase(ShopItemKind.Variant, index);

    public static Task<bool> PurchaseCaptainV2(int index) => PurchaseCaptain(index);

    public static Task<bool> PurchaseHeckleV2(int index) => PurchaseHeckle(index);

    public static Task<bool> PurchaseBodykitV2(int index) => PurchaseBodykit(index);

    /// <summary>
    /// Buys an item, on the server too if it will, and tells whether the player owns it afterwards. Only a lack of
    /// funds prevents that; <see cref="EconomyManager"/> then has the words for it.
    /// </summary>
    public static async Task<bool> Purchase(ShopItemKind kind, int index)
    {
        if (DecideAtOnce(kind, index) is { } isOwned)
            return isOwned;

        using (await TakePurchaseTurn())
            return DecideAtOnce(kind, index) ?? await PurchaseWithServer(kind, index);
    }

    /// <summary>The same for a player who is known to be offline: the server hears of it at a later start.</summary>
    public static bool PurchaseOffline(ShopItemKind kind, int index) => ApplyPurchaseLocally(kind, index, queueOutstanding: true);

    /// <summary>Each request has its own limit, so the replay needs none.</summary>
    public static Task ProcessOfflineTransactionsWithTimeout() => ProcessOfflineTransactions();

    /// <summary>Has the server book what was bought without it. What it refuses is kept for the next start.</summary>
    public static async Task ProcessOfflineTransactions()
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
                .Sum(kind => kind.GetOutstanding(GameModel).Where(index => index >= 0 && index < kind.Count).Sum(kind.GetPrice));
            await EconomyManager.SetEconomyBalance(currency.Id, currency.GetBalance(GameModel) + unbooked);
        }

        foreach (ShopItemKind kind in ShopItemKind.All)
        {
            foreach (int index in kind.GetOutstanding(GameModel))
                await Replay(kind, index);
        }

        (GameModel.CoinsChange, GameModel.CreditsChange) = (0, 0);
        SaveGame();
    }

    private static void ResetPurchases()
    {
        VirtualPurchaseDefinitions = [];
        _purchaseLock = new SemaphoreSlim(1, 1);
    }

    /// <summary>Yes for what the player owns, no for what they can't afford, and no answer otherwise.</summary>
    private static bool? DecideAtOnce(ShopItemKind kind, int index)
    {
        if (kind.GetOwned(GameModel).Contains(index))
            return true;
        if (kind.Currency.GetBalance(GameModel) >= kind.GetPrice(index))
            return null;

        EconomyManager.RecordLocalPurchaseFailure(ErrorCodes.Unprocessable, "insufficient funds");
        return false;
    }

    private static async Task<bool> PurchaseWithServer(ShopItemKind kind, int index)
    {
        string item = kind.Name.ToLowerInvariant();
        await EnsureVirtualPurchaseDefinitionsLoaded();
        if (FindVirtualPurchaseId(kind, index) is not { } purchaseId)
        {
            Log.Warning($"[Economy] No server purchase config for {item} index={index} — local deduction only");
            return ApplyPurchaseLocally(kind, index, queueOutstanding: false);
        }

        await EconomyManager.SetEconomyBalance(kind.Currency.Id, kind.Currency.GetBalance(GameModel));
        if (await TryServerPurchase(purchaseId))
        {
            Log.Information($"[Economy] Server-authoritative {item} purchase succeeded: index={index}, purchaseId={purchaseId}");
            return ApplyPurchaseLocally(kind, index, queueOutstanding: false);
        }

        if (EconomyManager.IsAlreadyOwnedFailure())
        {
            Log.Warning($"[Economy] {kind.Name} index={index} already owned on server — granting locally");
            if (!kind.GetOwned(GameModel).Contains(index))
                kind.GetOwned(GameModel).Add(index);
            SaveGame();
            return true;
        }

        Log.Warning($"[Economy] Server purchase FAILED for {item} index={index} (reason={EconomyManager.LastPurchaseFailureReason} "
            + $"msg={EconomyManager.LastPurchaseFailureMessage}) — completing locally");
        return ApplyPurchaseLocally(kind, index, queueOutstanding: true);
    }

    /// <remarks>The funds are checked again: seconds may have passed since the tap.</remarks>
    private static bool ApplyPurchaseLocally(ShopItemKind kind, int index, bool queueOutstanding)
    {
        if (DecideAtOnce(kind, index) is { } isOwned)
            return isOwned;

        kind.Currency.Take(GameModel, kind.GetPrice(index), isUnbooked: queueOutstanding);
        kind.GetOwned(GameModel).Add(index);
        if (queueOutstanding)
            kind.AddOutstanding(GameModel, index);
        SaveGame();
        return true;
    }

    private static async Task Replay(ShopItemKind kind, int index)
    {
        Log.Information($"Reconciling offline {kind.Name} {index}");
        using (await TakePurchaseTurn())
        {
            if (FindVirtualPurchaseId(kind, index) is not { } id || await TryServerPurchase(id) || EconomyManager.IsAlreadyOwnedFailure())
                kind.RemoveOutstanding(GameModel, index);
            else
                Log.Warning($"FAILED: Reconciling {kind.Name} {index}, will retry next time the game is run.");
        }
    }

    private static async Task EnsureVirtualPurchaseDefinitionsLoaded()
    {
        if (VirtualPurchaseDefinitions.Count == 0)
            await RefreshEconomyConfiguration();

        // A refresh that took too long may have ended since.
        if (VirtualPurchaseDefinitions.Count == 0)
            VirtualPurchaseDefinitions = OnlineServices.Current.Economy.Purchases;
    }

    private static string? FindVirtualPurchaseId(ShopItemKind kind, int index)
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

    private static async Task<bool> TryServerPurchase(string purchaseId)
    {
        try
        {
            if (await EconomyManager.MakeVirtualPurchaseAsync(purchaseId) is not null)
                return true;
            Log.Warning($"[Economy] Server purchase rejected for '{purchaseId}': reason={EconomyManager.LastPurchaseFailureReason} "
                + $"msg={EconomyManager.LastPurchaseFailureMessage}");
        }
        catch (Exception exception)
        {
            Log.Warning($"[Economy] Server purchase failed for '{purchaseId}': {exception.Message}");
        }

        return false;
    }

    private static async Task<PurchaseTurn> TakePurchaseTurn()
    {
        SemaphoreSlim purchaseLock = _purchaseLock;
        await purchaseLock.WaitAsync();
        return new PurchaseTurn(purchaseLock);
    }

    private readonly struct PurchaseTurn(SemaphoreSlim purchaseLock) : IDisposable
    {
        public void Dispose() => purchaseLock.Release();
    }
}
