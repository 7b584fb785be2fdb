using Ironwake.Data;
using Ironwake.Data.Economy;
using Ironwake.Data.Models;
using Ironwake.Engine;
using Ironwake.Scenes;
using Ironwake.UI.ScreensScene.BattleHubScreen;
using Ironwake.Utils;
using Ironwake.Utils.Localisation;
using Ironwake.Utils.Orbis;

namespace Ironwake.UI.ScreensScene.LoadoutScreen.Details;

/// <summary>The base of the details panels that sell what they show. While one offers something, it is in its purchase mode.</summary>
public abstract class PurchasableDetails : SceneComponent
{
    /// <summary>Raised with every wish to enter or leave the mode, also if that changes nothing.</summary>
    public event Action<bool>? PurchaseModeToggled;

    public required PurchasingPanel PurchasingPanel { get; init; }

    public bool IsPurchaseModeActive => PurchasingPanel.SceneObject.IsActive;

    protected static GameModel Game => DataProvider.GameModel;

    protected abstract ShopItemKind Kind { get; }

    public void SetPurchaseMode(bool show)
    {
        PurchasingPanel.SceneObject.IsActive = show;
        PurchaseModeToggled?.Invoke(show);
    }

    public void ForceExitPurchaseMode() => SetPurchaseMode(false);

    protected static void ShowMessage(string text) => ScreensSceneGod.Instance?.MessageBox.ShowMessage(text, autoHide: true);

    protected bool IsOwned(int index) => Kind.GetOwned(Game).Contains(index);

    /// <summary>Offers the item, unless the player owns it.</summary>
    protected void ShowPurchaseInfo(int index)
    {
        PurchasingPanel.ShowPrice(Kind, index);
        SetPurchaseMode(!IsOwned(index));
    }

    /// <summary>Buys an item, on the server if there is one, and tells the player how that went.</summary>
    /// <param name="successKey">The message's first words, which the name follows.</param>
    /// <param name="equip">
    /// Runs before the last save. Seconds may have passed: the panel may show something else by then, or be gone.
    /// </param>
    protected async Task<PurchaseOutcome> BuyAsync(int index, string successKey, string name, Action equip)
    {
        PurchaseOutcome outcome = PurchaseOutcome.Ignored;
        await TransactionLocker.ProcessTransaction(index, async () => outcome = await PayAsync(index));

        if (outcome is PurchaseOutcome.InsufficientFunds or PurchaseOutcome.Failed)
        {
            ShowMessage(
                outcome == PurchaseOutcome.Failed ? EconomyManager.GetUserFacingPurchaseFailureMessage() : Kind.Currency.InsufficientFundsText);
        }
        else if (outcome != PurchaseOutcome.Ignored)
        {
            equip();
            DataProvider.SaveGame();
            PlayerInfoPanelController.Instance?.UpdateInfo();
            ShowMessage($"{LocTableCache.ScreensSceneTable.GetString(successKey)} {name}");
        }

        return outcome;
    }

    private bool CanAfford(int index) => Kind.Currency.GetBalance(Game) >= Kind.GetPrice(index);

    private async Task<PurchaseOutcome> PayAsync(int index)
    {
        if (IsOwned(index))
            return PurchaseOutcome.Ignored;
        if (!CanAfford(index))
            return PurchaseOutcome.InsufficientFunds;

        // Either road checks the funds once more, because another purchase may end during this wait.
        bool isOnline = LandingSceneGod.IsOrbisSignedInSafe && await LandingSceneGod.CheckForInternetConnection();
        try
        {
            if (isOnline ? await DataProvider.Purchase(Kind, index) : DataProvider.PurchaseOffline(Kind, index))
                return isOnline ? PurchaseOutcome.CompletedOnline : PurchaseOutcome.CompletedOffline;
        }
        catch (Exception exception) when (isOnline)
        {
            Log.Error($"{GetType().Name}.Buy{Kind.Name} exception: {exception.Message}");
        }

        return CanAfford(index) ? PurchaseOutcome.Failed : PurchaseOutcome.InsufficientFunds;
    }
}
