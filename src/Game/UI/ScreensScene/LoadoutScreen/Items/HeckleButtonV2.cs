/*
 * Shows one heckle as a tile. A click doesn't go to the details manager: it makes this the panel's
 * current heckle tile, and the panel's event then lets each heckle tile work out whether it is the
 * one on display.
 */
using Ironwake.Buildables;
using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.UI.ScreensScene.ShopScreens;

namespace Ironwake.UI.ScreensScene.LoadoutScreen.Items;

/// <summary>The tile of a heckle, which shows a signal number in place of its words.</summary>
public sealed class HeckleButtonV2 : ItemButton
{
    /// <summary>Set before the tile is initialised.</summary>
    public HeckleData HeckleData { get; set; } = null!;

    /// <summary>
    /// Null, as is the key, so a search by item or by prefab name doesn't find this tile.
    /// </summary>
    public override IComparableItem? Item => null;

    public override PrefabKey? ItemKey => null;

    public override bool IsInLoadout => Loadout.CurrentHeckles.Contains(HeckleData.Index);

    protected override ItemFamily Family => ItemFamily.Heckles;

    /// <summary>
    /// The tile works only in a HeckleItemsPanel; in another panel this cast throws.
    /// </summary>
    private HeckleItemsPanel Heckles => (HeckleItemsPanel)ItemsPanel;

    public override void Initialise(LoadoutContext context, ItemsPanel itemsPanel)
    {
        Controls.ItemName.Text = HeckleItemController.GetSignalNumber(HeckleData.Index);
        base.Initialise(context, itemsPanel);
        // Each tile compares itself with the current one, so choosing a new tile also unmarks the
        // old one.
        Heckles.HeckleButtonChanged += (_, _) => IsOnDisplay = Heckles.CurrentHeckleButton == this;
    }

    public override void ShowDetails() => Heckles.CurrentHeckleButton = this;
}
