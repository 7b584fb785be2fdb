using Ironwake.Data;
using Ironwake.Data.Economy;
using Ironwake.Data.Models;
using Ironwake.Engine;
using Ironwake.UI.ScreensScene.ShopScreens;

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

    protected bool IsOwned(int index) => Kind.GetOwned(Game).Contains(index);

    /// <summary>Offers the item, unless the player owns it.</summary>
    protected void ShowPurchaseInfo(int index)
    {
        PurchasingPanel.ShowPrice(Kind, index);
        SetPurchaseMode(!IsOwned(index));
    }

    /// <param name="equip">Runs before the last save. The panel may show something else by then, or be gone.</param>
    protected Task BuyAsync(int index, string name, Action equip, (string Location, string Prefix)? tracing = null) =>
        new ItemPurchase(this, Kind, index) { ItemName = name, Deliver = equip + DataProvider.SaveGame, Tracing = tracing }.RunAsync();
}
