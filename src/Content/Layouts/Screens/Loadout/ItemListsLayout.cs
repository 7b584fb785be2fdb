using System.Numerics;
using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Interface;
using Ironwake.UI.ScreensScene.LoadoutScreen.Items;

namespace Ironwake.Content.Layouts.Screens.Loadout;

/// <summary>The loadout's strips, with a tile for all that can be unlocked. A tile's id is the name of its item.</summary>
internal static class ItemListsLayout
{
    private const float BadgeSize = 44;
    private const float BadgeHeight = 56;

    /// <summary>What takes clicks is larger than the box that is seen.</summary>
    private const float ToggleSize = 56;

    public static ItemPanelsController Build(RectTransform main, SelectionLayout selection)
    {
        RectTransform lists = main.AddRect("Lists")
            .Pin(Anchor.BottomLeft, new Vector2(0, -Scrolls.BarRoom), new Vector2(main.Width, Theme.TileSize.Y + Scrolls.BarRoom));

        AddList(lists, ItemType.Hull, StaticData.HullKeys, (key, tile) => new HullItemContainerV2
        {
            Tile = tile.Attach(new HullButtonV2 { HullKey = key, SelectCruiserButton = selection.Cruiser, Controls = AddControls(tile) }),
            NewItemMark = tile.NewMark.AddComponent<NewItemMark>(),
        });

        foreach (IGrouping<ItemType, BuildingKey> buildings in StaticData.BuildingKeys.GroupBy(ItemTypes.Of))
        {
            AddList(lists, buildings.Key, buildings, (key, tile) => new BuildingItemContainerV2
            {
                Tile = tile.Attach(new BuildingButtonV2
                {
                    BuildingKey = key, SelectBuildingButton = selection.Building, Controls = AddControls(tile),
                }),
                NewItemMark = tile.NewMark.AddComponent<NewItemMark>(),
            });
        }

        foreach (IGrouping<ItemType, UnitKey> units in StaticData.UnitKeys.GroupBy(ItemTypes.Of))
        {
            AddList(lists, units.Key, units, (key, tile) => new UnitItemContainerV2
            {
                Tile = tile.Attach(new UnitButtonV2 { UnitKey = key, SelectUnitButton = selection.Unit, Controls = AddControls(tile) }),
                NewItemMark = tile.NewMark.AddComponent<NewItemMark>(),
            });
        }

        ScrollView heckles = AddStrip(lists, ItemType.Heckle);
        heckles.SceneObject.AddComponent(new HeckleItemsPanel
        {
            ItemType = ItemType.Heckle, ScrollRect = heckles, HeckleItemContainerV2Prefab = new Template("HeckleTile", BuildHeckleTile),
        });
        return lists.SceneObject.AddComponent<ItemPanelsController>();
    }

    /// <summary>Hidden from the start, because a list that goes takes the "new" from its first item.</summary>
    private static ScrollView AddStrip(RectTransform lists, ItemType type) => lists.AddScrollStrip($"{type}List").Hidden().Stretch().Arriving();

    private static void AddList<TKey>(RectTransform lists, ItemType type, IEnumerable<TKey> keys, Func<TKey, ItemTile, ItemContainer> contain)
        where TKey : PrefabKey
    {
        ScrollView strip = AddStrip(lists, type);
        strip.SceneObject.AddComponent(new ItemsPanel { ItemType = type, ScrollRect = strip });
        foreach (TKey key in keys)
        {
            ItemTile tile = new(strip.Content!, key.PrefabName);
            tile.Attach(contain(key, tile));
        }
    }

    private static SceneObject BuildHeckleTile()
    {
        ItemTile tile = new(Buttons.CreateButtonFace("HeckleTile", ButtonLooks.Secondary, Theme.TileSize));
        tile.Disc.Picture.Sprite = Elements.Icon("Chat");
        return tile.Attach(new HeckleItemContainerV2
        {
            Tile = tile.Attach(new HeckleButtonV2 { Controls = AddControls(tile) }), NewItemMark = tile.NewMark.AddComponent<NewItemMark>(),
        }).SceneObject;
    }

    private static ItemButtonControls AddControls(ItemTile tile)
    {
        Image toggle = tile.Face.AddPanel("Toggle").Tinted(Colour.Clear).Pin(Anchor.TopRight, Vector2.Zero, new Vector2(ToggleSize));
        Image badge = tile.Face.AddCircle("Variant", BadgeSize, Theme.Silhouette)
            .Pin(Anchor.BottomRight, new Vector2(-Theme.Gap, BadgeHeight)).Hidden();
        return new ItemButtonControls(
            tile.Disc.Picture,
            tile.Name,
            tile.AddTickBox().Tick.SceneObject,
            toggle.SceneObject.AddComponent<Button>(),
            badge.SceneObject.AddComponent(new VariantClickedFeedback { Badge = badge }),
            badge.AddImage("VariantIcon").Sized(Theme.SmallIconSize, Theme.SmallIconSize));
    }
}
