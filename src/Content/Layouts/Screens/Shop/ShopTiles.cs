using System.Numerics;
using Ironwake.Content.Layouts.Items;
using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.UI;
using Ironwake.UI.ScreensScene.ShopScreens;
using Ironwake.Utils.Localisation;

namespace Ironwake.Content.Layouts.Screens.Shop;

/// <summary>The tiles of the shop's four tabs.</summary>
internal static class ShopTiles
{
    public const float SmallGap = 12;

    private const float BubbleLift = 6;

    private const float SmallDisc = 112;
    private const float SmallNameHeight = 52;

    /// <summary>For where many have to fit.</summary>
    public static readonly Vector2 SmallSize = new(168, 196);

    public static CaptainItemController AddCaptain(RectTransform list)
    {
        ItemTile tile = new(list, "Tile");
        return tile.Attach(new CaptainItemController
        {
            ClickingArea = tile.Attach(new CanvasGroupButton()),
            OwnedItemMark = AddOwnedMark(tile),
            ItemName = tile.Name,
            CaptainImage = tile.Disc.AsPortrait(),
        });
    }

    public static HeckleItemController AddHeckle(RectTransform list)
    {
        ItemTile tile = new(list, "Tile");
        tile.Disc.Picture.Stretch(SmallGap).Sprite = Elements.Icon("Chat");

        // The number stands in the bubble: below it, it would be taken for the price.
        Label number = tile.Disc.Picture.AddText("Number", Theme.Value.Centred()).Pin(Anchor.Centre, new Vector2(0, BubbleLift));
        tile.Name.SceneObject.AddComponent(new LocalisedText { Table = TableName.ScreensScene, Key = "UI/Shop/Signal" });
        return tile.Attach(new HeckleItemController
        {
            ClickingArea = tile.Attach(new CanvasGroupButton()),
            OwnedItemMark = AddOwnedMark(tile),
            ItemName = number,
        });
    }

    public static BodykitItemController AddBodykit(RectTransform list)
    {
        ItemTile tile = new(list, "Tile");
        Image padlock = tile.Face.AddIcon("Lock", Theme.SmallIconSize).Pin(Anchor.TopLeft, new Vector2(Theme.SmallGap, -Theme.SmallGap));
        tile.Face.AddFace(padlock);
        return tile.Attach(new BodykitItemController
        {
            ClickingArea = tile.Attach(new CanvasGroupButton()),
            OwnedItemMark = AddOwnedMark(tile),
            ItemName = tile.Name,
            BodykitImage = tile.Disc.Picture,
            Paintwork = tile.Disc.AddPaintwork(),
            LockedItemMark = padlock.SceneObject,
        });
    }

    public static VariantItemController AddVariant(RectTransform list)
    {
        ItemTile tile = AddSmall(list);
        return tile.Attach(new VariantItemController
        {
            ClickingArea = tile.Attach(new CanvasGroupButton()),
            OwnedItemMark = AddOwnedMark(tile),
            ItemName = tile.Name,
            ParentImage = tile.Disc.Picture,
            VariantImage = VariantBadge.AddTo(tile.Disc.Root),
        });
    }

    public static ItemTile AddSmall(RectTransform list)
    {
        ItemTile tile = new(list, "Tile");
        tile.Face.Sized(SmallSize.X, SmallSize.Y);
        tile.Disc.Root.Sized(SmallDisc, SmallDisc).Pin(Anchor.Top, new Vector2(0, -Theme.Gap)).CornerRadius = SmallDisc / 2;
        tile.Name.Sized(SmallSize.X - Theme.Gap, SmallNameHeight);
        return tile;
    }

    private static SceneObject AddOwnedMark(ItemTile tile)
    {
        TickBox box = tile.AddTickBox();
        box.Tick.SceneObject.IsActive = true;
        return box.Root.SceneObject;
    }
}
