using Ironwake.Buildables;
using Ironwake.Data;

namespace Ironwake.UI.ScreensScene.LoadoutScreen.Items;

/// <summary>Marks the tile whose item is on display, and that of the item it is compared with.</summary>
public sealed class LoadoutItemColourControllerV2
{
    private readonly ItemDetailsManager _itemDetails;
    private readonly IReadOnlyList<ItemButton> _buttons;
    private ItemButton? _selectedButton;
    private ItemButton? _comparingButton;

    public LoadoutItemColourControllerV2(ItemDetailsManager itemDetails, IReadOnlyList<ItemButton> buttons)
    {
        _itemDetails = itemDetails;
        _buttons = buttons;
        itemDetails.SelectedItem.ValueChanged += MoveMarks;
        itemDetails.ComparingItem.ValueChanged += MoveMarks;
        itemDetails.DisplayedHullChanged += MoveMarks;
        itemDetails.DisplayedTrayItemChanged += MoveMarks;
    }

    private void MoveMarks(object? sender, EventArgs e)
    {
        _selectedButton?.IsOnDisplay = false;
        _comparingButton?.IsOnDisplay = false;

        _selectedButton = _itemDetails.DisplayedTrayButton
            ?? FindNamed(_itemDetails.DisplayedHullKey?.PrefabName ?? _itemDetails.CatalogSelectedPrefabName)
            ?? FindButtonOf(_itemDetails.SelectedItem.Value);
        _comparingButton = FindButtonOf(_itemDetails.ComparingItem.Value);

        _selectedButton?.IsOnDisplay = true;
        _comparingButton?.IsOnDisplay = true;
    }

    private ItemButton? FindNamed(string? prefabName) => DisplayCatalogProvider.GetPrefabNameFromPath(prefabName) is { } name
        ? _buttons.FirstOrDefault(button => name.Equals(button.ItemKey?.PrefabName, StringComparison.OrdinalIgnoreCase))
        : null;

    private ItemButton? FindButtonOf(IComparableItem? item) => item is null ? null : _buttons.FirstOrDefault(button => button.Item == item);
}
