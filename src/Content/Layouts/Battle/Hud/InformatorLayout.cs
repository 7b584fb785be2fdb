using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Units;
using Ironwake.Content.Layouts.Items;
using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Cruisers;
using Ironwake.Engine.Interface;
using Ironwake.UI;
using Ironwake.UI.BattleScene.Buttons;
using Ironwake.UI.BattleScene.Informator;
using Ironwake.UI.Common.BuildableDetails;
using static Ironwake.Content.Layouts.Battle.Hud.HudTheme;

namespace Ironwake.Content.Layouts.Battle.Hud;

/// <summary>The panel in the lower right corner, and the one with the item's picture that can be slid out beside it.</summary>
internal sealed class InformatorLayout
{
    private const float StatsWidth = 300;
    private const float StatRowHeight = 30;
    private const float OrderWidth = 156;
    private const float PictureSize = 160;

    private static readonly Vector2 Size = new(660, 298);
    private static readonly Vector2 ExtendedSize = Size with { X = 240 };

    private readonly Image _panel;
    private readonly SlidingPanel _extended;
    private readonly Image _picture;
    private readonly Image _paintwork;
    private readonly Image _variantIcon;
    private readonly Label _variantDescription;

    private InformatorLayout(Canvas canvas, RectTransform root)
    {
        _panel = root.AddPanel("Panel").Stretch();

        RectTransform extended = canvas.AddRect("ExtendedInformator");
        Image sheet = extended.AddPanel("Panel").Stretch().AsColumn(Gap, Padding, Anchor.Centre);
        _extended = extended.SceneObject.AddComponent(new SlidingPanel
        {
            Settings = extended.SlideFromBelow(Anchor.BottomRight, new Vector2(-Margin - Size.X - Gap, Margin), ExtendedSize),
            Content = sheet.SceneObject,
        });

        Disc disc = new(sheet, "Disc", PictureSize);
        _picture = disc.Picture;
        _paintwork = disc.AddPaintwork();
        _variantIcon = disc.Root.AddImage("VariantIcon").Pin(Anchor.TopRight, new Vector2(Gap, 0), new Vector2(Theme.IconSize));
        _variantDescription = sheet.AddText("VariantDescription", Theme.Body.Minor().Centred().Shrinking())
            .Sized(ExtendedSize.X - 2 * Padding, ExtendedSize.Y - PictureSize - 2 * Padding - Gap);
    }

    /// <param name="buildMenu">Rests while the delete button is held.</param>
    public static InformatorPanelController AddTo(Canvas canvas, CanvasGroup buildMenu)
    {
        RectTransform root = canvas.AddRect("Informator");
        InformatorLayout layout = new(canvas, root);
        RectTransform orders = layout._panel.AddRect("Orders").AsRow(Theme.SmallGap)
            .Pin(Anchor.Bottom, new Vector2(0, Padding), new Vector2(Size.X - 2 * Padding, OrderHeight));

        return root.SceneObject.AddComponent(new InformatorPanelController
        {
            Settings = root.SlideFromBelow(Anchor.BottomRight, new Vector2(-Margin, Margin), Size),
            Content = layout._panel.SceneObject,
            ExtendedPanel = layout._extended,
            BuildingDetails = layout.AddDetails<BuildingDetailsController, IBuilding>("BuildingDetails", stats => stats.AddBuildingStats()),
            UnitDetails = layout.AddDetails<UnitDetailsController, IUnit>("UnitDetails", stats => stats.AddUnitStats()),
            CruiserDetails = layout.AddDetails<CruiserDetailsController, ICruiser>("CruiserDetails", stats => stats.AddCruiserStats()),
            Buttons = AddOrders(orders, buildMenu),
            DismissButton = AddSquare(orders, new DismissInformatorButtonController(), "DismissButton", "Close"),
        });
    }

    /// <summary>Orders come and go while the player aims at them, so each keeps its place whichever others are there.</summary>
    private static InformatorButtons AddOrders(RectTransform row, CanvasGroup buildMenu)
    {
        RepairButtonController repair = AddOrder("RepairButton", "Repair", ButtonLooks.OnPanel, _ => new RepairButtonController());
        ChooseTargetButtonController target = AddOrder("TargetButton", "Target", ButtonLooks.OnPanel, _ => new ChooseTargetButtonController());
        row.AddSpacer();
        ToggleDroneButtonController focus = AddOrder("FocusButton", "Propeller", ButtonLooks.OnPanel, _ => new ToggleDroneButtonController());
        DeleteButtonController delete = AddOrder("DeleteButton", "Delete", ButtonLooks.Primary, face =>
        {
            Image progress = face.AddBox("Progress", Theme.Silhouette).Floating().Stretch();
            progress.Fill = ImageFill.Horizontal;
            return new DeleteButtonController { BuildingMenu = buildMenu, ActiveImage = progress };
        });

        return row.SceneObject.AddComponent(new InformatorButtons
        {
            ToggleDronesButton = focus,
            RepairButton = repair,
            ChooseTargetButton = target,
            DeleteButton = delete,
            ExtendButton = AddSquare(row, new ExtendInformatorButtonController(), "ExtendButton", "Info"),
        });

        T AddOrder<T>(string id, string icon, ControlLook look, Func<ButtonFace, T> create) where T : OrderButton
        {
            ButtonFace face = row.AddButtonFace(id, look, new Vector2(OrderWidth, OrderHeight))
                .AsRow(Theme.SmallGap, alignment: Anchor.Centre).WithToolTip(id);
            T button = face.SceneObject.AddComponent(create(face));
            face.AddFace(face.AddIcon(icon, Theme.TinyIconSize));
            face.AddFace(face.AddText("Caption", Text(id), Theme.Caption));
            return button;
        }
    }

    private static T AddSquare<T>(RectTransform row, T button, string id, string icon) where T : ClickableTogglable =>
        row.AddIconButton(button, id, icon, ButtonLooks.OnPanel, OrderHeight).WithToolTip(id);

    /// <summary>A page with words at the left and figures at the right.</summary>
    private TDetails AddDetails<TDetails, TItem>(string id, Func<StatsLayout, StatsController<TItem>> addStats)
        where TDetails : ItemDetails<TItem>, new()
        where TItem : class, IComparableItem
    {
        const float NameHeight = 40;

        Vector2 room = new(Size.X - 2 * Padding, Size.Y - 2 * Padding - OrderHeight - Gap);
        float wordsWidth = room.X - StatsWidth - Theme.CardGap;
        RectTransform page = _panel.AddRect(id).At(Padding, Padding, room.X, room.Y).Hidden();

        Label name = page.AddText("Name", Theme.ItemName.Shrinking() with { SmallestSize = Theme.Caption.Size }).At(0, 0, wordsWidth, NameHeight);
        RectTransform stats = page.AddRect("Stats").Pin(Anchor.TopRight, Vector2.Zero, room with { X = StatsWidth }).AsColumn(0);
        return page.SceneObject.AddComponent(new TDetails
        {
            ItemName = name,
            ItemDescription = page.AddText("Description", Theme.Body.Minor().FromTop().Shrinking())
                .At(0, NameHeight + Theme.SmallGap, wordsWidth, room.Y - NameHeight - Theme.SmallGap),
            ItemImage = _picture,
            Paintwork = _paintwork,
            Stats = addStats(new StatsLayout(stats, StatRowHeight)),
            VariantDetails = new VariantDetailController { VariantName = name, VariantDescription = _variantDescription, VariantIcon = _variantIcon },
        });
    }
}
