using System.Numerics;
using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.UI;
using Ironwake.UI.ScreensScene.LoadoutScreen;

namespace Ironwake.Content.Layouts.Screens.Loadout;

/// <summary>The three buttons that change the loadout, which share the primary button's place, and the notices over the tiles.</summary>
internal sealed class SelectionLayout
{
    private const string Texts = LoadoutLayout.Texts;
    private const float NoticeHeight = 48;

    private readonly RectTransform _page;
    private readonly RectTransform _main;
    private readonly Label _count;

    public SelectionLayout(RectTransform page, RectTransform main)
    {
        (_page, _main) = (page, main);

        Image limit = AddNotice("LimitTracker", ItemFamily.Buildings, ItemFamily.Units);
        limit.AddText("Caption", $"{Texts}Aboard", Theme.Caption.Minor() with { Wraps = false });
        RectTransform share = limit.AddRow("Share", Theme.SmallGap);
        _count = share.AddText("AboardCount", Theme.Value);
        share.AddText("OutOf", $"{Texts}OutOf", Theme.Value);
        Limit = limit.SceneObject.AddComponent(new LimitDisplayer { AllowedLimitText = share.AddText("AboardLimit", Theme.Value) });

        Cruiser = AddCruiserButton();
        Building = AddBuildableButton("SelectBuildingButton", ItemFamily.Buildings, controls => new SelectBuildingButton { Controls = controls });
        Unit = AddBuildableButton("SelectUnitButton", ItemFamily.Units, controls => new SelectUnitButton { Controls = controls });
    }

    public SelectCruiserButton Cruiser { get; }

    public SelectBuildingButton Building { get; }

    public SelectUnitButton Unit { get; }

    public LimitDisplayer Limit { get; }

    private static RectTransform AddGroup(RectTransform parent, string id, params ItemFamily[] families)
    {
        RectTransform group = parent.AddRect($"{id}Group").Stretch();
        group.SceneObject.AddComponent(new SelectionUiGroup { Families = families });
        return group;
    }

    private static SceneObject AddWords(ButtonFace face, string key, string icon)
    {
        RectTransform row = face.AddRow(key);
        face.AddFace(row.AddIcon(icon));
        face.AddFace(row.AddText("Caption", Texts + key, Theme.Heading));
        return row.SceneObject;
    }

    private Image AddNotice(string id, params ItemFamily[] families)
    {
        Image notice = AddGroup(_main, id, families).AddPanel(id).AsRow(Theme.Gap, new Edges(Theme.CardPadding, 0))
            .Pin(Anchor.BottomRight, new Vector2(0, Theme.TileSize.Y + Theme.Gap), new Vector2(0, NoticeHeight));
        notice.SceneObject.AddComponent(new ContentFitter { FitsWidth = true });
        return notice;
    }

    private SelectCruiserButton AddCruiserButton()
    {
        Image warning = AddNotice("PrivateOnlyHullWarning", ItemFamily.Hulls);
        warning.AddIcon("Warning", Theme.TinyIconSize);
        warning.AddText("Caption", $"{Texts}PrivateOnly", Theme.Caption with { Wraps = false });

        RectTransform group = AddGroup(_page, "SelectCruiserButton", ItemFamily.Hulls);
        Image selected = group.AddPlate("InCommand", "Tick").InPrimaryPlace();
        selected.AddText("Caption", $"{Texts}InCommand", Theme.Heading.Minor());
        return group.AddPrimaryButton(
            new SelectCruiserButton { SelectedOverlay = selected.SceneObject, PrivateOnlyHullWarning = warning.SceneObject },
            "SelectCruiserButton", $"{Texts}TakeCommand", "Anchor").InPrimaryPlace();
    }

    private T AddBuildableButton<T>(string id, ItemFamily family, Func<SelectionControls, T> create) where T : SceneComponent
    {
        RectTransform group = AddGroup(_page, id, family);
        Image lackOfRoom = group.AddPlate("LackOfRoom", "Lock").InPrimaryPlace();
        lackOfRoom.AddText("Caption", $"{Texts}NoRoom", Theme.Body.Minor()).Growing();
        ButtonFace face = group.AddButtonFace(id, ButtonLooks.Primary, Vector2.Zero).InPrimaryPlace();
        return face.SceneObject.AddComponent(create(new SelectionControls(
            AddWords(face, "TakeAboard", "Plus"), AddWords(face, "LeaveAshore", "Minus"), lackOfRoom.SceneObject, _count)));
    }
}
