using Ironwake.Data;
using Ironwake.Data.Economy;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.UI.ScreensScene.ProfileScreen;
using Ironwake.UI.ScreensScene.ShopScreens;
using Ironwake.UI.Sound.Players;
using Ironwake.Utils.Properties;

namespace Ironwake.UI.ScreensScene.LoadoutScreen.Details;

/// <summary>Shows one heckle in a speech bubble, and sells it.</summary>
public sealed class HeckleDetailsController : PurchasableDetails
{
    private readonly SettableBroadcastingProperty<HeckleData> _selectedItem = new(StaticData.Heckles[0]);

    public required HeckleBubble HeckleMessage { get; init; }

    public IBroadcastingProperty<HeckleData> SelectedItem => _selectedItem;

    protected override ShopItemKind Kind => ShopItemKind.Heckle;

    public void Initialise(SingleSoundPlayer soundPlayer) =>
        PurchasingPanel.BuyButton.Initialise(soundPlayer, () => BuyHeckle().Forget("Buying a heckle"));

    public void ShowHeckle(HeckleData heckleData)
    {
        _selectedItem.Value = heckleData;
        SceneObject.IsActive = true;
        HeckleMessage.PopIn(HeckleItemContainerV3.TextOf(heckleData.Index));
        ShowPurchaseInfo(heckleData.Index);
    }

    public void HideDetails() => SceneObject.IsActive = false;

    public Task BuyHeckle()
    {
        int index = SelectedItem.Value.Index;
        return BuyAsync(index, HeckleItemContainerV3.TextOf(index), () =>
        {
            if (this.Exists())
                ShowPurchaseInfo(SelectedItem.Value.Index);
        });
    }
}
