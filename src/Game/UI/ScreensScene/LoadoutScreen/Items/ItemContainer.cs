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
