using Ironwake.Data;
using Ironwake.Data.Economy;
using Ironwake.Data.Static;
using Ironwake.Diagnostics;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.Scenes;
using Ironwake.UI.ScreensScene.BattleHubScreen;
using Ironwake.UI.Sound;
using Ironwake.Utils;
using Ironwake.Utils.Localisation;

namespace Ironwake.UI.ScreensScene.ShopScreens;

/// <summary>
/// One tap on a buy button, in the shop or in the loadout. It pays for the item of that moment, on the server if there
/// is one, and tells the player how that went.
/// </summary>
public sealed class ItemPurchase(SceneComponent seller, ShopItemKind kind, int index)
{
    private StepTimer _timer;

    /// <summary>What the message of success calls the item.</summary>
    public required string ItemName { get; init; }

    /// <summary>Runs once the item is owned. Seconds may have passed: the seller may show something else by then, or be gone.</summary>
    public required Action Deliver { get; init; }

    /// <summary>Covers the screen for as long as the player waits.</summary>
    public SceneObject? ProcessingPanel { get; init; }

    /// <summary>How long the player is kept waiting for the server. The purchase itself goes on.</summary>
    public TimeSpan Patience { get; init; } = Timeout.InfiniteTimeSpan;

    /// <summary>For the developers' timing log: who buys, and how the names of its steps begin.</summary>
    public (string Location, string Prefix)? Tracing { get; init; }

    private long Balance => kind.Currency.GetBalance(DataProvider.GameModel);

    private bool CanAfford => Balance >= kind.GetPrice(index);

    private string Subject => $"{kind.Name.ToLowerInvariant()}={index}";

    /// <summary>Does nothing for an item that is being bought already, or has been.</summary>
    public Task RunAsync() =>
        kind.GetOwned(DataProvider.GameModel).Contains(index) ? Task.CompletedTask : TransactionLocker.ProcessTransaction(index, BuyAsync);

    private async Task BuyAsync()
    {
        if (Tracing is var (location, prefix))
            _timer = new StepTimer(StepTimer.Interaction, location, $"{prefix}_started", $"{Subject},coins={Balance}");

        if (!CanAfford)
        {
            Refuse();
            return;
        }

        ProcessingPanel?.IsActive = true;
        bool isOnline = false;
        try
        {
            // Either road checks the funds once more, because another purchase may end during this wait.
            isOnline = LandingSceneGod.IsOrbisSignedInSafe && await LandingSceneGod.CheckForInternetConnection();
            await AwaitPaymentAsync(isOnline ? DataProvider.Purchase(kind, index) : Task.FromResult(DataProvider.PurchaseOffline(kind, index)), isOnline);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"Buying {kind.Name} {index}");
            Tell(LocTableCache.ScreensSceneTable.GetString("TryAgain"));
        }
    }

    /// <remarks>It outlasts the player's patience: without the item's lock, a second tap would buy it again.</remarks>
    private async Task AwaitPaymentAsync(Task<PurchaseOutcome> payment, bool isOnline)
    {
        if (!payment.IsCompleted && await Task.WhenAny(payment, Task.Delay(Patience, GameHost.Current.TimeProvider)) != payment)
        {
            Log.Error("Purchase operation timed out");
            Tell(LocTableCache.CommonTable.GetString("NetworkError"));
            if ((await payment).IsOwned)
                HandOver();
        }
        else if (await payment is { IsOwned: false } refusal)
        {
            Refuse(refusal);
        }
        else
        {
            HandOver();
            if (seller.Exists() && seller.SceneObject.IsActiveInHierarchy)
                InterfaceSounds.Of(seller).PlaySoundAsync(SoundKeys.UI.Purchase).Forget("The till's sound");
            Tell($"{LocTableCache.ScreensSceneTable.GetString(SuccessKeyOf(kind))} {ItemName}");
            Trace(isOnline ? "completed_online" : "completed_offline");
        }
    }

    private static string SuccessKeyOf(ShopItemKind kind) => kind switch
    {
        _ when kind == ShopItemKind.Captain => "CaptainExoPurchased",
        _ when kind == ShopItemKind.Heckle => "HecklePurchased",
        _ when kind == ShopItemKind.Bodykit => "BodykitPurchased",
        _ when kind == ShopItemKind.Variant => "PurchasedVariant",
        _ => throw new ArgumentOutOfRangeException(nameof(kind), kind.Name, null),
    };

    private void HandOver()
    {
        Deliver();
        PlayerInfoPanelController.Instance?.UpdateInfo();
        ScreensSceneGod.Instance?.ShopPanelScreen.RefreshOwnership();
    }

    private void Refuse(PurchaseOutcome refusal = default)
    {
        if (!CanAfford)
            Trace("insufficient_funds");
        Tell(CanAfford ? refusal.GetUserFacingPurchaseFailureMessage() : kind.Currency.InsufficientFundsText);
    }

    /// <summary>Ends the player's wait.</summary>
    private void Tell(string message)
    {
        if (ProcessingPanel.Exists())
            ProcessingPanel.IsActive = false;
        ScreensSceneGod.Instance?.MessageBox.ShowMessage(message, autoHide: true);
    }

    private void Trace(string step)
    {
        if (Tracing is var (_, prefix))
            _timer.Record($"{prefix}_{step}", $"{Subject},{_timer.Elapsed},coins={Balance}");
    }
}

/// <summary>The corner of a shop's tab in which the chosen item is bought.</summary>
/// <param name="PriceLabel">The frame around <paramref name="PriceText"/>.</param>
/// <param name="OwnFeedback">Takes the button's place for what the player has.</param>
public sealed record ShopBuyControls(CanvasGroupButton BtnBuy, SceneObject PriceLabel, Label PriceText, SceneObject OwnFeedback)
{
    /// <summary>Names item and price beside the tab's help, where there are no details to look at yet.</summary>
    public ShopOffer? Offer { get; init; }

    public void SetItem(string name, int price)
    {
        PriceText.Text = $"{price}";
        Offer?.ItemName.Text = name;
        Offer?.PriceText.Text = PriceText.Text;
    }

    public void Show(bool showsPrice, bool isForSale, bool isOwned)
    {
        PriceLabel.IsActive = showsPrice;
        Offer?.Row.IsActive = showsPrice;
        BtnBuy.SceneObject.IsActive = isForSale;
        OwnFeedback.IsActive = isOwned;
    }

    public void Hide() => Show(showsPrice: false, isForSale: false, isOwned: false);

    public sealed record ShopOffer(SceneObject Row, Label ItemName, Label PriceText);
}
