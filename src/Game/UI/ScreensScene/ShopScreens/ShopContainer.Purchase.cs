using Ironwake.Data;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Scenes;
using Ironwake.Utils;
using Ironwake.Utils.Localisation;
using Ironwake.Utils.Orbis;

namespace Ironwake.UI.ScreensScene.ShopScreens;

// The item is fixed at the tap: whatever is chosen or refilled during a wait, that one is paid for.
public abstract partial class ShopContainer<TTile>
{
    protected const string PurchaseStarted = "started";

    /// <summary>How long the player is kept waiting for the server. The purchase itself goes on.</summary>
    protected virtual TimeSpan Patience => Timeout.InfiniteTimeSpan;

    public Task Purchase() => CurrentItem is { } tile
        ? TransactionLocker.ProcessTransaction(tile.Index, () => PurchaseAsync(tile))
        : Task.CompletedTask;

    /// <summary>What the player is told when the item is theirs.</summary>
    protected abstract string DescribePurchase(TTile tile);

    /// <summary>For the developers' timing log.</summary>
    protected virtual void TracePurchase(string step, int index) { }

    protected static string Announce(string key, string name) => $"{LocTableCache.ScreensSceneTable.GetString(key)} {name}";

    private bool CanAfford(TTile tile) => kind.Currency.GetBalance(Game) >= kind.GetPrice(tile.Index);

    private async Task PurchaseAsync(TTile tile)
    {
        TracePurchase(PurchaseStarted, tile.Index);
        if (!CanAfford(tile))
        {
            TracePurchase("insufficient_funds", tile.Index);
            Tell(kind.Currency.InsufficientFundsText);
            return;
        }

        _menus.ProcessingPanel.IsActive = true;
        bool isOnline = false;
        try
        {
            isOnline = LandingSceneGod.IsOrbisSignedInSafe && await LandingSceneGod.CheckForInternetConnection();
            Task<bool> purchase =
                isOnline ? DataProvider.Purchase(kind, tile.Index) : Task.FromResult(DataProvider.PurchaseOffline(kind, tile.Index));
            if (!await EndsInTime(purchase))
            {
                Log.Error("Purchase operation timed out");
                Tell(Common("NetworkError"));

                // The item's lock is held to the end, or a second tap would buy it again.
                if (await purchase)
                    ShowAsOwned(tile.Index);
            }
            else if (await purchase)
            {
                ShowAsOwned(tile.Index);
                Celebrate(tile);
                TracePurchase(isOnline ? "completed_online" : "completed_offline", tile.Index);
            }
            else
            {
                Tell(CanAfford(tile) ? EconomyManager.GetUserFacingPurchaseFailureMessage() : kind.Currency.InsufficientFundsText);
            }
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"Buying {kind.Name} {tile.Index}");
            Tell(isOnline ? EconomyManager.GetUserFacingPurchaseFailureMessage() : LocTableCache.ScreensSceneTable.GetString("TryAgain"));
        }
    }

    private async Task<bool> EndsInTime(Task purchase) =>
        purchase.IsCompleted || await Task.WhenAny(purchase, Task.Delay(Patience, GameHost.Current.TimeProvider)) == purchase;

    private void ShowAsOwned(int index)
    {
        if (!this.Exists())
            return;

        _menus.HubScreen.PlayerInfoPanel.UpdateInfo();
        _tiles.Find(tile => tile.Index == index)?.OwnedItemMark.IsActive = true;
        RefreshBuyControls();
    }

    private void Celebrate(TTile tile)
    {
        if (!this.Exists())
            return;

        _shopkeeper.SetTrigger(VendorTriggers.Buy);
        _soundPlayer.PlaySoundAsync(SoundKeys.UI.Purchase).Forget("The till's sound");
        Tell(DescribePurchase(tile));
    }

    /// <summary>Ends the player's wait.</summary>
    private void Tell(string message)
    {
        if (!this.Exists())
            return;

        _menus.ProcessingPanel.IsActive = false;
        _menus.MessageBox.ShowMessage(message, autoHide: true);
    }
}
