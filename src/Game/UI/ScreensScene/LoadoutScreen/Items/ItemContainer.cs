using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Engine;

namespace Ironwake.UI.ScreensScene.LoadoutScreen.Items;

/// <summary>Lies on a tile's object, and knows whether its item is unlocked and whether it is new.</summary>
public abstract class ItemContainer : SceneComponent
{
    private ItemsPanel? _itemsPanel;

    public required NewItemMark NewItemMark { get; init; }

    protected static GameModel Game => DataProvider.GameModel;

    protected abstract ItemButton ItemButton { get; }

    protected abstract bool IsUnlocked { get; }

    protected abstract bool IsNew { get; }

    /// <summary>The tile of a locked item is hidden.</summary>
    public ItemButton Initialise(ItemsPanel itemsPanel, LoadoutContext context)
    {
        _itemsPanel = itemsPanel;
        ItemButton.Initialise(context, itemsPanel);
        ItemButton.Clicked += OnButtonClicked;
        ItemButton.IsVisible = IsUnlocked;
        NewItemMark.IsVisible = IsNew;
        return ItemButton;
    }

    /// <summary>The next save writes it.</summary>
    protected abstract void MakeOld();

    /// <summary>A list's first item counts as seen when the list goes.</summary>
    protected override void OnDisabled()
    {
        if (_itemsPanel?.GetFirstItemButton() == ItemButton)
            MarkAsSeen();
    }

    private void OnButtonClicked(object? sender, EventArgs e)
    {
        _itemsPanel!.RegisterSelection(ItemButton);
        MarkAsSeen();
    }

    private void MarkAsSeen()
    {
        MakeOld();
        if (NewItemMark.Exists())
            NewItemMark.IsVisible = false;
    }
}

/// <summary>Holds the tile of a hull.</summary>
public sealed class HullItemContainerV2 : ItemContainer
{
    public required HullButtonV2 Tile { get; init; }

    protected override ItemButton ItemButton => Tile;

    protected override bool IsUnlocked => Game.UnlockedHulls.Contains(Tile.HullKey);

    protected override bool IsNew => Game.NewHulls.Items.Contains(Tile.HullKey);

    protected override void MakeOld() => Game.NewHulls.RemoveItem(Tile.HullKey);
}

/// <summary>Holds the tile of a building.</summary>
public sealed class BuildingItemContainerV2 : ItemContainer
{
    public required BuildingButtonV2 Tile { get; init; }

    protected override ItemButton ItemButton => Tile;

    protected override bool IsUnlocked => Game.IsBuildingUnlocked(Tile.BuildingKey);

    protected override bool IsNew => Game.NewBuildings.Items.Contains(Tile.BuildingKey);

    protected override void MakeOld() => Game.NewBuildings.RemoveItem(Tile.BuildingKey);
}

/// <summary>Holds the tile of a unit.</summary>
public sealed class UnitItemContainerV2 : ItemContainer
{
    public required UnitButtonV2 Tile { get; init; }

    protected override ItemButton ItemButton => Tile;

    protected override bool IsUnlocked => Game.IsUnitUnlocked(Tile.UnitKey);

    protected override bool IsNew => Game.NewUnits.Items.Contains(Tile.UnitKey);

    protected override void MakeOld() => Game.NewUnits.RemoveItem(Tile.UnitKey);
}

/// <summary>Holds the tile of a heckle. There is one only for what the player has bought, and that is never new.</summary>
public sealed class HeckleItemContainerV2 : ItemContainer
{
    public required HeckleButtonV2 Tile { get; init; }

    protected override ItemButton ItemButton => Tile;

    protected override bool IsUnlocked => true;

    protected override bool IsNew => false;

    protected override void MakeOld() { }
}
