using System.Numerics;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Units;
using Ironwake.Content.Layouts.Backdrops;
using Ironwake.Content.Layouts.Screens.Profile;
using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Data;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Interface;
using Ironwake.UI;
using Ironwake.UI.ScreensScene.BattleHubScreen;
using Ironwake.UI.ScreensScene.LoadoutScreen;
using Ironwake.UI.ScreensScene.LoadoutScreen.Details;
using Ironwake.UI.ScreensScene.LoadoutScreen.Items;

namespace Ironwake.Content.Layouts.Screens.Loadout;

/// <summary>The loadout: the cruiser in its dock over a strip of tiles, the details at the side, and a tab for each list.</summary>
internal static class LoadoutLayout
{
    public const string Texts = "UI/Loadout/";

    private const float SlotsCaptionHeight = 24;

    /// <summary>The slider's range, in which the middle of each tab lies between that tab's thresholds.</summary>
    private const float SliderStart = 0.1f;
    private const float SliderEnd = 8.7f;

    public static InfiniteLoadoutScreenController Build(SceneComponent parent)
    {
        ScreenFrame frame = new(parent, "LoadoutScreen");
        IHullPicture hull = frame.AddPlace(Skies.Cold, new PlaceView { Horizon = 0.56f, Light = (56, 420, 256), Skyline = "Himalayas" })
            .AddHull(null, x: -256, length: 1080, isArmed: true);

        CanvasGroupButton back = frame.AddBack(new CanvasGroupButton());
        frame.AddTitle($"{Texts}Title");
        CanvasGroupButton shop = frame.HeaderRight.AddQuietButton(new CanvasGroupButton(), "ShopButton", "UI/BattleHub/Shop", "Shop");
        Wallet wallet = frame.AddWallet();
        wallet.Root.SceneObject.AddComponent(new PlayerInfoPanelController { Coins = wallet.Coins, Credits = wallet.Credits });

        RectTransform page = frame.Content.AddRect("Items").Stretch().Arriving();
        RectTransform main = page.AddRect("Main").At(0, 0, frame.Main.Width, frame.Main.Height);
        SelectionLayout selection = new(page, main);
        ItemPanelsController lists = ItemListsLayout.Build(main, selection);
        QuickLoadoutsController quickLoadouts = AddQuickLoadouts(main);
        ItemDetailsPanel details = DetailsLayout.Build(page, frame.Side.Size);

        return frame.Attach(new InfiniteLoadoutScreenController
        {
            HullPicture = hull,
            HomeButton = back,
            ShopButton = shop,
            ItemsPage = page.SceneObject,
            ItemPanels = lists,
            QuickLoadouts = quickLoadouts,
            SelectCruiserButton = selection.Cruiser,
            SelectBuildingButton = selection.Building,
            SelectUnitButton = selection.Unit,
            LimitDisplayer = selection.Limit,
            ItemDetailsPanel = details,
            BodykitDetails = details.LeftCruiserDetails.SceneObject.GetRequiredComponent<BodykitDetailController>(),
            BuildingDetails = details.LeftBuildingDetails.SceneObject.GetRequiredComponent<BuildingDetailController>(),
            UnitDetails = details.LeftUnitDetails.SceneObject.GetRequiredComponent<UnitDetailController>(),
            CategoryButtonsPanel = AddCategoryBar(frame.Actions),
            ProfileDetails = ProfileLayout.Build(frame),
        });
    }

    /// <summary>Puts something where every screen has its primary button, from a parent that ends where the content does.</summary>
    public static T InPrimaryPlace<T>(this T element) where T : SceneComponent => element.Floating().Pin(
        Anchor.BottomRight, new Vector2(0, -Theme.ButtonHeight - Theme.ZoneGap), new Vector2(Theme.SideColumnWidth, Theme.ButtonHeight));

    /// <summary>A row that says why there is no button. It is hidden at first.</summary>
    public static Image AddPlate(this RectTransform parent, string id, string icon)
    {
        Image plate = parent.AddPanel(id).AsRow(Theme.Gap, new Edges(Theme.CardPadding, 0), Anchor.Centre).Hidden();
        plate.AddIcon(icon).Tinted(Theme.Minor);
        return plate;
    }

    private static QuickLoadoutsController AddQuickLoadouts(RectTransform main)
    {
        RectTransform column = main.AddRect("QuickLoadouts").Stretch().AsColumn(Theme.SmallGap);
        column.AddText("Caption", $"{Texts}QuickLoadouts", Theme.Caption).Sized(0, SlotsCaptionHeight);
        RectTransform row = column.AddRow("Slots", Theme.SmallGap);
        return column.SceneObject.AddComponent(new QuickLoadoutsController
        {
            SlotButtons = [.. Enumerable.Range(0, LoadoutPresetService.SlotCount).Select(AddSlot)],
        });

        QuickLoadoutSlotButton AddSlot(int index)
        {
            ButtonFace face = row.AddButtonFace($"QuickSlot{index + 1}", ButtonLooks.Secondary, new Vector2(Theme.SmallButtonHeight));
            Label number = face.AddText("Number", Theme.Value);
            number.Text = $"{index + 1}";
            RectTransform spinner = face.AddSpinner("Spinner", Theme.IconSize);
            face.AddFace(number);
            face.AddFace(spinner.SceneObject.GetComponentInChildren<Image>(includeInactive: true)!);
            return face.SceneObject.AddComponent(new QuickLoadoutSlotButton
            {
                SlotIndex = index, SlotLabel = number.SceneObject, BusyIndicator = spinner.SceneObject,
            });
        }
    }

    private static CategoryButtonsPanel AddCategoryBar(RectTransform actions)
    {
        Image bar = actions.AddPanel("CategoryBar").Tinted(Colour.Clear).AsRow().Fitted().Arriving();
        return bar.SceneObject.AddComponent(new CategoryButtonsPanel
        {
            // It isn't drawn. A drag that begins on a tab comes to it, because it is the tabs' parent.
            ChangeCategorySlider = bar.SceneObject.AddComponent(new Slider { Maximum = SliderEnd, Minimum = SliderStart }),
            Tabs =
            [
                AddTab("Cruisers", $"{Texts}Cruisers", "Cruiser",
                    mark => new HullItemsCategoryButton { ItemType = ItemType.Hull, NewItemMark = mark }),
                AddBuildings(BuildingCategory.Factory, ItemType.Factory),
                AddBuildings(BuildingCategory.Defence, ItemType.Defense),
                AddBuildings(BuildingCategory.Offence, ItemType.Offensive),
                AddBuildings(BuildingCategory.Tactical, ItemType.Tactical),
                AddBuildings(BuildingCategory.Ultra, ItemType.Ultra),
                AddUnits(UnitCategory.Naval, ItemType.Ship),
                AddUnits(UnitCategory.Aircraft, ItemType.Aircraft),
                bar.AddTabButton(
                    new ProfileCategoryButton { ItemType = ItemType.Profile },
                    "ProfileButton", "UI/BattleHub/Profile", "Profile", Buttons.NarrowTabWidth),
            ],
        });

        CategoryButton AddBuildings(BuildingCategory category, ItemType type) => AddTab(
            $"{category}", TextKey.Common($"Enums/BuildingCategory/{category}"), $"{category}",
            mark => new BuildingItemsCategoryButton { ItemType = type, NewItemMark = mark });

        CategoryButton AddUnits(UnitCategory category, ItemType type) => AddTab(
            $"{type}", TextKey.Common($"Enums/UnitCategory/{category}"), $"{type}",
            mark => new UnitItemsCategoryButton { ItemType = type, NewItemMark = mark });

        CategoryButton AddTab(string id, TextKey key, string icon, Func<NewItemMark, CategoryButton> create)
        {
            NewItemMark mark = new();
            CategoryButton tab = bar.AddTabButton(create(mark), $"{id}Tab", key, icon, Buttons.NarrowTabWidth);
            tab.AddNewMark().AddComponent(mark);
            return tab;
        }
    }
}
