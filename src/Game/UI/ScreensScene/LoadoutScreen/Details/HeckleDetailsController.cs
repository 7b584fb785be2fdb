using System.Numerics;
using Ironwake.Data.Economy;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Animation;
using Ironwake.Engine.Interface;
using Ironwake.UI.ScreensScene.ProfileScreen;
using Ironwake.UI.ScreensScene.ShopScreens;
using Ironwake.UI.Sound.Players;
using Ironwake.Utils.Properties;

namespace Ironwake.UI.ScreensScene.LoadoutScreen.Details;

/// <summary>Shows one heckle in a speech bubble, and sells it.</summary>
public sealed class HeckleDetailsController : PurchasableDetails
{
    private const float PopInTimeInS = 0.2f;

    private readonly SettableBroadcastingProperty<HeckleData> _selectedItem = new(StaticData.Heckles[0]);
    private Tween? _popIn;

    /// <summary>The bubble.</summary>
    public required SceneObject HeckleMessage { get; init; }

    public required Label HeckleText { get; init; }

    public IBroadcastingProperty<HeckleData> SelectedItem => _selectedItem;

    protected override ShopItemKind Kind => ShopItemKind.Heckle;

    public void Initialise(SingleSoundPlayer soundPlayer) =>
        PurchasingPanel.BuyButton.Initialise(soundPlayer, () => BuyHeckle().Forget("Buying a heckle"));

    public void ShowHeckle(HeckleData heckleData)
    {
        _selectedItem.Value = heckleData;
        HeckleText.Text = HeckleItemContainerV3.TextOf(heckleData.Index);
        SceneObject.IsActive = true;

        _popIn?.Cancel();
        HeckleMessage.Transform.LocalScale = new Vector3(0, 0, 1);
        _popIn = Tween.Scale(HeckleMessage, Vector2.One, PopInTimeInS).InRealTime();
        ShowPurchaseInfo(heckleData.Index);
    }

    public void HideDetails() => SceneObject.IsActive = false;

    public Task BuyHeckle()
    {
        int index = SelectedItem.Value.Index;
        return BuyAsync(index, "HecklePurchased", HeckleItemContainerV3.TextOf(index), () =>
        {
            if (this.Exists())
                ShowPurchaseInfo(SelectedItem.Value.Index);
        });
    }
}
