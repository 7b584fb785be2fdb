using Ironwake.Engine;
using Ironwake.Engine.Interface;

namespace Ironwake.UI.ScreensScene.ShopScreens;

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
