using Ironwake.Data;
using Ironwake.Data.Economy;
using Ironwake.Data.Models;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.UI.ScreensScene.ShopScreens;
using Ironwake.UI.Sound.Players;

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

/// <summary>Offers what a details panel shows and the player doesn't own.</summary>
public sealed class PurchasingPanel : SceneComponent
{
    private (ShopItemKind Kind, int Index, long Balance)? _shown;

    public required CanvasGroupButton BuyButton { get; init; }

    /// <summary>Of this sign and the next, that of the item's currency is shown.</summary>
    public required SceneObject BuyWithCreditsButton { get; init; }

    public required SceneObject BuyWithCoinsButton { get; init; }

    public required Label CostText { get; init; }

    public required Label BalanceText { get; init; }

    public required SceneObject TooExpensiveOverlay { get; init; }

    /// <summary>A button that the player can't afford looks idle, but still takes the click and says why.</summary>
    public void ShowPrice(ShopItemKind kind, int index)
    {
        int price = kind.GetPrice(index);
        long balance = kind.Currency.GetBalance(DataProvider.GameModel);
        _shown = (kind, index, balance);
        BuyWithCreditsButton.IsActive = kind.Currency == ShopCurrency.Credits;
        BuyWithCoinsButton.IsActive = kind.Currency == ShopCurrency.Coins;
        CostText.Text = $"{price}";
        BalanceText.Text = $"{balance}";
        TooExpensiveOverlay.IsActive = balance < price;
        BuyButton.SceneObject.GetRequiredComponent<CanvasGroup>().IsInteractable = balance >= price;
    }

    /// <summary>An earlier purchase may end while this item is on offer.</summary>
    protected override void OnFrame()
    {
        if (_shown is var (kind, index, balance) && balance != kind.Currency.GetBalance(DataProvider.GameModel))
            ShowPrice(kind, index);
    }
}

/// <summary>Two arrows that step from a plain item through its variants or body kits. An arrow that leads nowhere is hidden.</summary>
public sealed class ChoiceArrows
{
    /// <summary>The choice, and the position, of the plain item.</summary>
    public const int None = -1;

    private IReadOnlyList<int> _choices = [];

    public required CanvasGroupButton LeftNav { get; init; }

    public required CanvasGroupButton RightNav { get; init; }

    /// <summary>Says that the plain item is shown.</summary>
    public required SceneObject PlainName { get; init; }

    public int Position { get; private set; } = None;

    /// <summary>The number in the catalogue of what the arrows stand on.</summary>
    public int Current => Position == None ? None : _choices[Position];

    /// <param name="step">Gets -1 for the left arrow and 1 for the right one.</param>
    public void Initialise(SingleSoundPlayer soundPlayer, Action<int> step)
    {
        LeftNav.Initialise(soundPlayer, () => step(-1));
        RightNav.Initialise(soundPlayer, () => step(1));
    }

    /// <param name="start">Where to stand; on the plain item, if it isn't among the choices.</param>
    public void Offer(IEnumerable<int> choices, int start)
    {
        List<int> offered = [.. choices];
        _choices = offered;
        MoveTo(offered.IndexOf(start));
    }

    public void Step(int direction) => MoveTo(Math.Clamp(Position + direction, None, _choices.Count - 1));

    private void MoveTo(int position)
    {
        Position = position;
        LeftNav.IsVisible = position > None;
        RightNav.IsVisible = position < _choices.Count - 1;
        PlainName.IsActive = position == None;
    }
}
