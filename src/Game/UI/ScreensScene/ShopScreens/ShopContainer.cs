using Ironwake.Data;
using Ironwake.Data.Economy;
using Ironwake.Data.Models;
using Ironwake.Engine;
using Ironwake.Engine.Animation;
using Ironwake.Engine.Interface;
using Ironwake.Scenes;
using Ironwake.UI.Sound.Players;
using Ironwake.Utils.Localisation;

namespace Ironwake.UI.ScreensScene.ShopScreens;

/// <summary>A tab of the shop: its tiles, the details of the chosen one, and its purchase.</summary>
public abstract class ShopContainer<TTile>(ShopItemKind kind, string helpKey) : SceneComponent where TTile : ShopItemController
{
    /// <summary>So that a long list doesn't stall a frame.</summary>
    private const int TilesInAFrame = 15;

    private readonly List<TTile> _tiles = [];
    private ScreensSceneGod _menus = null!;
    private SingleSoundPlayer _soundPlayer = null!;
    private Animator _shopkeeper = null!;

    public required ScrollView ItemContainer { get; init; }

    /// <summary>Adds an empty tile to <see cref="ItemContainer"/>.</summary>
    public required Func<TTile> AddTile { get; init; }

    public required ShopBuyControls BuyControls { get; init; }

    /// <summary>Stands in the place of the details until a tile is clicked, if the tab has one.</summary>
    public SceneObject? MessagePanel { get; init; }

    public required Label MessageText { get; init; }

    public required SceneObject ItemDetailsPanel { get; init; }

    public TTile? CurrentItem { get; private set; }

    protected static GameModel Game => DataProvider.GameModel;

    /// <inheritdoc cref="ItemPurchase.Patience"/>
    protected virtual TimeSpan Patience => Timeout.InfiniteTimeSpan;

    /// <inheritdoc cref="ItemPurchase.Tracing"/>
    protected virtual (string, string)? PurchaseTracing => null;

    public virtual void Initialise(ScreensSceneGod menus, SingleSoundPlayer soundPlayer, Animator shopkeeper)
    {
        (_menus, _soundPlayer, _shopkeeper) = (menus, soundPlayer, shopkeeper);
        BuyControls.BtnBuy.Initialise(soundPlayer, () => Purchase().Forget("A purchase in the shop"));
    }

    /// <summary>Shows the tab with a tile for each of these items, and the first one chosen.</summary>
    public void Fill(IEnumerable<int> indices)
    {
        StopRoutines();
        foreach (TTile tile in _tiles)
            tile.SceneObject.DestroyNow();
        _tiles.Clear();
        CurrentItem = null;

        SceneObject.IsActive = true;
        MessagePanel?.IsActive = true;
        ItemDetailsPanel.IsActive = MessagePanel is null;
        BuyControls.Hide();
        MessageText.Text = LocTableCache.ScreensSceneTable.GetString(helpKey);
        ItemContainer.NormalisedPosition = Anchor.TopLeft;
        StartRoutine(AddTiles(indices.Where(HasPicture)));
    }

    /// <summary>Something on offer here may have been bought: here, in the loadout or on another device.</summary>
    public void RefreshOwnership()
    {
        foreach (TTile tile in _tiles)
            tile.ShowOwnership(IsOwned(tile));
        RefreshBuyControls();
    }

    public async Task Purchase()
    {
        if (CurrentItem is not { } tile)
            return;

        await new ItemPurchase(this, kind, tile.Index)
        {
            ItemName = NameInMessage(tile),
            Deliver = ThankBuyer,
            ProcessingPanel = _menus.ProcessingPanel,
            Patience = Patience,
            Tracing = PurchaseTracing,
        }.RunAsync();
    }

    protected static string Common(string key) => LocTableCache.CommonTable.GetString(key);

    protected bool IsOwned(TTile tile) => kind.GetOwned(Game).Contains(tile.Index);

    /// <summary>An item without a picture gets no tile.</summary>
    protected virtual bool HasPicture(int index) => true;

    protected abstract void ShowDetails(TTile tile);

    /// <inheritdoc cref="ItemPurchase.ItemName"/>
    protected virtual string NameInMessage(TTile tile) => tile.ItemName.Text;

    protected virtual void ShowBuyControls(TTile tile) =>
        BuyControls.Show(showsPrice: !IsOwned(tile), isForSale: !IsOwned(tile), IsOwned(tile));

    protected virtual void OnItemClick(TTile tile)
    {
        MessagePanel?.IsActive = false;
        ItemDetailsPanel.IsActive = true;
        if (tile != CurrentItem)
        {
            _shopkeeper.SetTrigger(VendorTriggers.Select);
            Select(tile);
        }

        RefreshBuyControls();
    }

    private IEnumerator<Wait> AddTiles(IEnumerable<int> indices)
    {
        foreach (int[] batch in indices.Chunk(TilesInAFrame))
        {
            foreach (int index in batch)
            {
                TTile tile = AddTile();
                tile.SceneObject.Name = $"{kind.Name}Item{index:000}";
                tile.StaticInitialise(_soundPlayer, () => OnItemClick(tile), index, _tiles.Count, kind.GetOwned(Game).Contains(index));
                _tiles.Add(tile);
            }

            if (CurrentItem is null)
            {
                Select(_tiles[0]);
                RefreshBuyControls();
            }

            yield return Wait.NextFrame;
        }
    }

    private void Select(TTile tile)
    {
        CurrentItem?.ClickingArea.IsSelected = false;
        CurrentItem = tile;
        tile.ClickingArea.IsSelected = true;
        BuyControls.SetItem(tile.ItemName.Text, kind.GetPrice(tile.Index));
        ShowDetails(tile);
    }

    private void ThankBuyer()
    {
        if (this.Exists())
            _shopkeeper.SetTrigger(VendorTriggers.Buy);
    }

    private void RefreshBuyControls()
    {
        if (CurrentItem is { } tile)
            ShowBuyControls(tile);
    }
}
