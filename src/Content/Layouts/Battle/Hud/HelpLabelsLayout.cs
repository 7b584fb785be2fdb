using System.Numerics;
using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Engine.Interface;
using Ironwake.UI;
using Ironwake.UI.BattleScene;
using static Ironwake.Content.Layouts.Battle.Hud.HudTheme;

namespace Ironwake.Content.Layouts.Battle.Hud;

/// <summary>White notes beside the parts of the display that they explain.</summary>
internal static class HelpLabelsLayout
{
    private const float NoteWidth = 420;
    private const float BelowTopPanel = -136;
    private const float AboveCategories = Margin + CategorySize + Gap;
    private const float AbovePanels = 340;

    public static HelpLabelInitialiser AddTo(Canvas canvas)
    {
        RectTransform root = canvas.AddRect("HelpLabels").Stretch().Hidden();
        return root.SceneObject.AddComponent(new HelpLabelInitialiser
        {
            HelpLabels = root.SceneObject.AddComponent(new HelpLabelsController
            {
                CruiserHealth = AddNote("CruiserHealth", Anchor.Top, new Vector2(0, BelowTopPanel)),
                BuildingCategories = AddNote("BuildingCategories", Anchor.BottomLeft, new Vector2(Margin, AboveCategories)),
                BuildMenu = AddNote("BuildMenu", Anchor.BottomLeft, new Vector2(Margin, AbovePanels)),
                LeftBottom = AddNote("Camera", Anchor.Bottom, new Vector2(NoteWidth / 2 + Gap, Margin)),
                RightBottom = AddNote("Speed", Anchor.TopRight, new Vector2(-Margin, BelowTopPanel)),
                Informator = AddNote("Informator", Anchor.BottomRight, new Vector2(-Margin, AbovePanels)),
            }),
            ModalHelpButton = root.AddIconButton(new HelpButton(), "CloseHelpButton", "Close", size: KeySize),
        });

        Panel AddNote(string id, Vector2 anchor, Vector2 offset)
        {
            Image note = root.AddBox($"{id}Help", Theme.White).AsColumn(0, Theme.Gap).Fitted().Pin(anchor, offset, new Vector2(NoteWidth, 0));
            note.AddText("Text", Text($"Help/{id}"), Theme.Body.In(Theme.Silhouette));
            return note.SceneObject.AddComponent<Panel>();
        }
    }
}
