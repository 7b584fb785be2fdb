using Ironwake.Engine;
using Ironwake.Engine.Interface;

namespace Ironwake.UI.ScreensScene.ShopScreens;

/// <summary>The corner of a shop's tab in which the chosen item is bought.</summary>
/// <param name="PriceLabel">The frame around <paramref name="PriceText"/>.</param>
/// <param name="OwnFeedback">Takes the button's place for what the player has.</param>
public sealed record ShopBuyControls(CanvasGroupButton BtnBuy, SceneObject PriceLabel, Label PriceText, SceneObject OwnFeedback)
{
    public void Show(bool showsPrice, bool isForSale, bool isOwned)
    {
        PriceLabel.IsActive = showsPrice;
        BtnBuy.SceneObject.IsActive = isForSale;
        OwnFeedback.IsActive = isOwned;
    }

    public void Hide() => Show(showsPrice: false, isForSale: false, isOwned: false);
}
