using Ironwake.Buildables.Variants;
using Ironwake.Data;
using Ironwake.Data.Economy;
using Ironwake.Data.Models;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Online;

namespace Ironwake.Diagnostics;

/// <summary>
/// Buys all that the shop sells, checks every price and the saved game, reports to the timing log and quits.
/// The saved game keeps the money and the goods: never run it on a player's.
/// </summary>
public sealed class AgentPurchaseProbe
{
    private const string RunId = "purchase_probe";
    private const long BalanceBuffer = 100_000;
    private const int MaxMissingInASample = 20;

    private static readonly TimeSpan PauseBeforeQuit = TimeSpan.FromSeconds(1);

    private int _failures;

    private AgentPurchaseProbe() { }

    private static GameModel Game => DataProvider.GameModel;

    public static async Task RunAndQuitAsync()
    {
        AgentPurchaseProbe probe = new();
        try
        {
            await probe.RunAsync();
        }
        catch (Exception exception)
        {
            probe._failures++;
            Write("exception", $"{exception.GetType().Name}:{exception.Message}");
            Log.Error($"[AgentPurchaseProbe] Failed: {exception}");
        }

        await GameHost.Current.Delay(PauseBeforeQuit);
        Write("quit_requested", probe._failures == 0 ? "purchase_probe_pass" : $"purchase_probe_fail_{probe._failures}");
        if (AgentFullTimingFlow.Quit(finishesAffinity: false) is { } failure)
            Log.Warning($"[AgentPurchaseProbe] Android activity finish failed: {failure.Message}");
    }

    private static void Write(string eventName, string data, string location = nameof(AgentPurchaseProbe)) =>
        LoadoutTimingDebugLog.Append(RunId, "PURCHASE_PROBE", location, eventName, data);

    private static IEnumerable<int> FindSold(ShopItemKind kind) =>
        Enumerable.Range(0, kind.Count).Where(index => kind != ShopItemKind.Variant || !StaticData.Variants[index].IsSpare);

    private static string CountsSnapshot()
    {
        static string Count(ShopItemKind kind) => $"{kind.GetOwned(Game).Count}/{kind.Count}";
        return $"variants={Count(ShopItemKind.Variant)},bodykits={Count(ShopItemKind.Bodykit)},captains={Count(ShopItemKind.Captain)},"
            + $"heckles={Count(ShopItemKind.Heckle)},coins={Game.Coins},credits={Game.Credits}";
    }

    private static long CalculateTotal(ShopCurrency currency) => ShopItemKind.All
        .Where(kind => kind.Currency == currency)
        .Sum(kind => FindSold(kind).Except(kind.GetOwned(Game)).Sum(index => (long)Math.Max(0, kind.GetPrice(index))));

    private static void EnsureTestBalance()
    {
        long coins = CalculateTotal(ShopCurrency.Coins);
        long credits = CalculateTotal(ShopCurrency.Credits);
        Game.Coins = Math.Max(Game.Coins, coins + BalanceBuffer);
        Game.Credits = Math.Max(Game.Credits, credits + BalanceBuffer);
        Write("balance_granted", $"coins={Game.Coins},credits={Game.Credits},neededCoins={coins},neededCredits={credits}");
    }

    private async Task RunAsync()
    {
        DataProvider.SuppressCloudSaveForAgentAutomation("agent_purchase_probe");
        Write("started", CountsSnapshot());
        EnsureTestBalance();
        PurchaseVariants();
        PurchaseBodykits();
        await PurchaseFromShopAsync(ShopItemKind.Captain, "shop_captain_exo", "captains_completed");
        await PurchaseFromShopAsync(ShopItemKind.Heckle, "shop_heckle", "heckles_completed");
        DataProvider.SaveGame();
        VerifySavedModel();
        Write(_failures == 0 ? "completed_pass" : "completed_fail", $"failures={_failures},{CountsSnapshot()}");
    }

    private void PurchaseVariants()
    {
        int failuresBefore = _failures;
        (int buildings, int units, int orphans) = (0, 0, 0);
        foreach (int index in FindSold(ShopItemKind.Variant))
        {
            bool hasParent = LoadoutCatalogLookup.TryGetVariantParent(index, out ParentBuildable parent);
            (string source, _) =
                !hasParent ? ("loadout_variant_unknown_parent", orphans++)
                : parent < ParentBuildable.Bomber ? ("loadout_building_variant", buildings++)
                : ("loadout_unit_variant", units++);
            PurchaseItem(ShopItemKind.Variant, source, index);
        }

        Write("variants_completed", $"building={buildings},unit={units},unknownParent={orphans},failures={_failures - failuresBefore}");
    }

    private void PurchaseBodykits()
    {
        int failuresBefore = _failures;
        ShopItemKind kind = ShopItemKind.Bodykit;
        foreach (int index in FindSold(kind))
            PurchaseItem(kind, "loadout_bodykit", index);

        int numWithoutHull = FindSold(kind).Count(index => !LoadoutCatalogLookup.TryGetBodykitHullType(index, out _));
        if (numWithoutHull > 0)
        {
            Write("bodykit_mapping_missing", $"count={numWithoutHull}");
            _failures++;
        }

        Write("bodykits_completed", $"count={kind.Count},missingHullMappings={numWithoutHull},failures={_failures - failuresBefore}");
    }

    private async Task PurchaseFromShopAsync(ShopItemKind kind, string source, string completedEvent)
    {
        int failuresBefore = _failures;
        bool usesServer = OnlineServices.IsSignedIn;
        foreach (int index in FindSold(kind))
        {
            if (kind.GetOwned(Game).Contains(index))
                Write("already_owned", $"index={index}", source);
            else if (usesServer)
                await PurchaseOnlineAsync(kind, source, index);
            else
                PurchaseItem(kind, source, index);
        }

        Write(completedEvent, $"count={kind.Count},server={usesServer},failures={_failures - failuresBefore}");
    }

    private void PurchaseItem(ShopItemKind kind, string source, int index)
    {
        (long coins, long credits) = (Game.Coins, Game.Credits);
        if (kind.GetOwned(Game).Contains(index))
        {
            Write("already_owned", $"index={index},coins={coins},credits={credits}", source);
            return;
        }

        int cost = kind.GetPrice(index);
        bool usesCredits = kind.Currency == ShopCurrency.Credits;
        if (cost > kind.Currency.GetBalance(Game))
        {
            string currency = usesCredits ? "credits" : "coins";
            LogFailure(source, index, $"insufficient_{currency}", $"cost={cost},{currency}={kind.Currency.GetBalance(Game)}");
            return;
        }

        DataProvider.PurchaseOffline(kind, index);
        (coins, credits) = usesCredits ? (coins, credits - cost) : (coins - cost, credits);
        Verify(
            kind, source, index, isExact: (Game.Coins, Game.Credits) == (coins, credits),
            balances: $"coins={Game.Coins},credits={Game.Credits}",
            mismatch: $"coins={Game.Coins},expectedCoins={coins},credits={Game.Credits},expectedCredits={credits}");
    }

    private async Task PurchaseOnlineAsync(ShopItemKind kind, string source, int index)
    {
        long coinsBefore = Game.Coins;
        if (await DataProvider.Purchase(kind, index) is { IsOwned: false } refusal)
        {
            LogFailure(
                source, index, "server_purchase_failed",
                $"reason={refusal.FailureReason},msg={refusal.FailureMessage},coins={coinsBefore}");
            return;
        }

        long expected = coinsBefore - kind.GetPrice(index);
        Verify(kind, source, index, Game.Coins == expected, $"coins={Game.Coins}", $"coins={Game.Coins},expectedCoins={expected}");
    }

    private void Verify(ShopItemKind kind, string source, int index, bool isExact, string balances, string mismatch)
    {
        string cost = $"cost={kind.GetPrice(index)}";
        if (!kind.GetOwned(Game).Contains(index))
            LogFailure(source, index, "ownership_missing_after_purchase", cost);
        else if (isExact)
            Write("purchase_ok", $"index={index},{cost},{balances}", source);
        else
            LogFailure(source, index, "currency_mismatch", $"{cost},{mismatch}");
    }

    private void VerifySavedModel()
    {
        if (DataProvider.ReadSavedGame() is not { } saved)
        {
            LogFailure("save_verify", -1, "load_failed", "savedModel=null");
            return;
        }

        VerifyAllOwned("saved_variants", ShopItemKind.Variant, saved);
        VerifyAllOwned("saved_bodykits", ShopItemKind.Bodykit, saved);
        VerifyAllOwned("saved_captains", ShopItemKind.Captain, saved);
        VerifyAllOwned("saved_heckles", ShopItemKind.Heckle, saved);
    }

    private void VerifyAllOwned(string source, ShopItemKind kind, GameModel saved)
    {
        int[] missing = [.. FindSold(kind).Except(kind.GetOwned(saved)).Take(MaxMissingInASample)];
        if (missing.Length > 0)
            LogFailure(source, -1, "save_verify_missing", $"sample={string.Join(',', missing)}");
        else
            Write("save_verify_ok", $"count={kind.GetOwned(saved).Count}", source);
    }

    private void LogFailure(string source, int index, string eventName, string details)
    {
        _failures++;
        Write(eventName, $"index={index},{details}", source);
        Log.Error($"[AgentPurchaseProbe] {source}:{eventName} index={index} {details}");
    }
}
