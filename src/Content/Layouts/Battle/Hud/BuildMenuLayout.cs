using System.Numerics;
using Ironwake.Buildables.Buildings;
using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Content.Recipes;
using Ironwake.Cruisers.Slots;
using Ironwake.Engine.Interface;
using Ironwake.UI;
using Ironwake.UI.BattleScene;
using Ironwake.UI.BattleScene.BuildMenus;
using Ironwake.UI.BattleScene.Buttons;
using Ironwake.Utils;
using Ironwake.Utils.Localisation;
using Ironwake.Utils.PlatformAbstractions.Audio;
using static Ironwake.Content.Layouts.Battle.Hud.HudTheme;

namespace Ironwake.Content.Layouts.Battle.Hud;

/// <summary>The categories in the lower left corner, and over them the row of things to build.</summary>
internal static class BuildMenuLayout
{
    private const float CategoryIconSize = 52;
    private const float DiscSize = 112;
    private const float DiscTop = 20;
    private const float BadgeSize = 32;
    private const float NameHeight = 44;
    private const float DragIconSize = 120;

    public static BuildMenuInitialiser AddTo(Canvas canvas)
    {
        RectTransform root = canvas.AddRect("BuildMenu").Stretch();
        root.SceneObject.AddComponent<CanvasGroup>();

        RectTransform selector = root.AddRect("SelectorPanel");
        RectTransform row = selector.AddRow("Menus", Gap, Anchor.TopLeft).Pin(Anchor.BottomLeft, Vector2.Zero);

        // It darkens the glittering water behind what can't be built, whose name is still to be read.
        Image menus = row.AddBox("Open", Theme.Silhouette.WithAlpha(0.5f)).AsRow(gap: 0).Fitted();
        SelectorPanelController selectorPanel = selector.SceneObject.AddComponent(new SelectorPanelController
        {
            Settings = selector.SlideFromBelow(Anchor.BottomLeft, new Vector2(Margin, Margin + CategorySize + Gap), BuildTileSize),
            Content = row.SceneObject,
            DismissButton = row.AddIconButton(new DismissSelectorPanelButtonController(), "CloseMenuButton", "Close", size: OrderHeight),
        });

        BuildingCategoriesMenu categories = AddCategories(root);

        BuildableClickAndDrag dragging = root.SceneObject.AddChild("BuildableClickAndDrag").AddComponent<BuildableClickAndDrag>();
        Image dragIcon = root.AddImage("ClickAndDragIcon").Tinted(Theme.White).Sized(DragIconSize, DragIconSize).Hidden();

        return root.SceneObject.AddComponent(new BuildMenuInitialiser
        {
            SelectorPanel = selectorPanel,
            CategoriesMenu = categories,
            AddBuildingsMenu = category => AddBuildingsMenu(menus.AddRow($"{category}Menu", Gap), dragIcon, dragging),
            AddUnitsMenu = category => AddUnitsMenu(menus.AddRow($"{category}Menu", Gap)),
            BuildingButtonSelectedSound = new AudioClipWrapper(Sounds.Find("UI/building-selected")),
            SelectorOpeningSound = new AudioClipWrapper(Sounds.Find("UI/selector-opening")),
        });
    }

    private static BuildingCategoriesMenu AddCategories(RectTransform parent)
    {
        RectTransform row = parent.AddRow("Categories", Gap).Pin(Anchor.BottomLeft, new Vector2(Margin));
        return row.SceneObject.AddComponent(new BuildingCategoriesMenu { Buttons = [.. Enum.GetValues<BuildingCategory>().Select(Add)] });

        BuildingCategoryButton Add(BuildingCategory category)
        {
            ButtonFace face = row.AddButtonFace($"{category}Button", ButtonLooks.Secondary, new Vector2(CategorySize))
                .AsColumn(Theme.SmallGap, alignment: Anchor.Centre);
            face.AddFace(face.AddIcon(category.ToString(), CategoryIconSize));
            face.AddFace(face
                .AddText("Caption", TextKey.Common(EnumKeyCreator.CreateKey(category)), Theme.Caption.Centred().Verbatim() with { LetterSpacing = 0 })
                .Sized(CategorySize - Theme.SmallGap, Theme.TinyIconSize));
            face.SceneObject.AddComponent(new ToolTipTrigger($"Hud/Groups/{category}"));
            return face.SceneObject.AddComponent(new BuildingCategoryButton { Category = category });
        }
    }

    private static BuildingsMenuController AddBuildingsMenu(RectTransform row, Image dragIcon, BuildableClickAndDrag dragging) =>
        row.SceneObject.AddComponent(new BuildingsMenuController
        {
            AddButton = () =>
            {
                (ButtonFace face, BuildableTile tile) = AddTile(row);
                return face.SceneObject.AddComponent(
                    new BuildingButtonController { Tile = tile, ClickAndDragIcon = dragIcon, BuildableClickAndDrag = dragging });
            },
        });

    private static UnitsMenuController AddUnitsMenu(RectTransform row) => row.SceneObject.AddComponent(new UnitsMenuController
    {
        AddButton = () =>
        {
            (ButtonFace face, BuildableTile tile) = AddTile(row);
            return face.SceneObject.AddComponent(new UnitButtonController { Tile = tile, Progress = AddProgress(tile) });
        },
    });

    private static (ButtonFace Face, BuildableTile Tile) AddTile(RectTransform row)
    {
        ButtonFace face = row.AddButtonFace("BuildButton", ButtonLooks.Secondary, BuildTileSize);
        Disc disc = new(face, "Disc", DiscSize);
        disc.Root.Pin(Anchor.Top, new Vector2(0, -DiscTop));

        Label name = face.AddText("Name", Theme.TileName.Centred().Shrinking())
            .Pin(Anchor.Bottom, new Vector2(0, Theme.SmallGap), new Vector2(BuildTileSize.X - Theme.Gap, NameHeight));
        face.AddFace(name);

        Image cost = face.AddCircle("Drones", BadgeSize, Theme.White).Pin(Anchor.TopLeft, new Vector2(Theme.SmallGap, -Theme.SmallGap));
        face.AddFace(cost);
        return (face, new BuildableTile
        {
            BuildableImage = disc.Picture,
            BuildableName = name,
            DroneLevel = cost.AddText("DroneLevel", Theme.TileName.Centred().In(Theme.Silhouette) with { Wraps = false }),
            UpgradeIcon = face.AddImage("UpgradeIcon").Pin(Anchor.TopRight, new Vector2(-Theme.SmallGap), new Vector2(BadgeSize)),
        });
    }

    /// <summary>A ring that closes on the disc, in a groove that says which unit the factory is set to.</summary>
    private static BuildProgressFeedbackWrapper AddProgress(BuildableTile tile)
    {
        Image disc = tile.BuildableImage.SceneObject.Parent!.GetRequiredComponent<Image>();
        Image paused = disc.AddIcon("Pause", DiscSize / 2).Tinted(Theme.Silhouette);

        Image ring = disc.AddImage("Progress", Elements.Icon("Dial")).Stretch().Tinted(Theme.Window);
        ring.Fill = ImageFill.Radial;
        ring.AddImage("Groove", Elements.Icon("Dial")).Stretch().Tinted(Theme.Window.WithAlpha(Alpha.DISABLED));
        return ring.SceneObject.AddComponent(new BuildProgressFeedbackWrapper(paused.SceneObject, tile.BuildableImage));
    }
}
