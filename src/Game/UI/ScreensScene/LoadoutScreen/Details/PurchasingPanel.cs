using Ironwake.Data;
using Ironwake.Data.Economy;
using Ironwake.Engine;
using Ironwake.Engine.Interface;

namespace Ironwake.UI.ScreensScene.LoadoutScreen.Details;

/// <summary>Offers what a details panel shows and the player doesn't own.</summary>
public sealed class PurchasingPanel : SceneComponent
{
    public required CanvasGroupButton BuyButton { get; init; }

    /// <summary>Of this sign and the next, that of the item's currency is shown.</summary>
    public required SceneObject BuyWithCreditsButton { get; init; }

    public required SceneObject BuyWithCoinsButton { get; init; }

    public required Label CostText { get; init; }

    public required Label BalanceText { get; init; }

    public required SceneObject TooExpensiveOverlay { get; init; }

    /// <summary>Takes the button's place for what money can't buy.</summary>
    public required SceneObject NotForSale { get; init; }

    public void ShowNotForSale() => (BuyButton.IsVisible, NotForSale.IsActive) = (false, true);

    /// <summary>A button that the player can't afford looks idle, but still takes the click and says why.</summary>
    public void ShowPrice(ShopItemKind kind, int index)
    {
        int price = kind.GetPrice(index);
        long balance = kind.Currency.GetBalance(DataProvider.GameModel);
        (BuyButton.IsVisible, NotForSale.IsActive) = (true, false);
        BuyWithCreditsButton.IsActive = kind.Currency == ShopCurrency.Credits;
        BuyWithCoinsButton.IsActive = kind.Currency == ShopCurrency.Coins;
        CostText.Text = $"{price}";
        BalanceText.Text = $"{balance}";
        TooExpensiveOverlay.IsActive = balance < price;
        BuyButton.SceneObject.GetRequiredComponent<CanvasGroup>().IsInteractable = balance >= price;
    }
}
