using System.Numerics;
using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.UI;
using Ironwake.UI.Sound;
using Ironwake.Utils.Debugging;

namespace Ironwake.Content.Layouts.Screens;

/// <summary>The developers' panel: a button for each command, and its answer beside them.</summary>
internal static class AdminPanelLayout
{
    private static readonly Vector2 ButtonSize = new(416, Theme.SmallButtonHeight);

    public static AdminPanel Build(SceneComponent parent, bool isKept)
    {
        ScreenFrame frame = new(parent, "AdminPanel");
        Image area = frame.Content.AddBox("Area", default).Stretch();
        RectTransform buttons = frame.Main.AddRect("Buttons").Stretch().AsGrid(ButtonSize, Theme.SmallGap);
        Image overlay = frame.Side.AddColumnPanel("Overlay").Stretch();
        AdminPanel panel = new()
        {
            IsKept = isKept,
            Buttons = buttons.SceneObject,
            OverlayPanel = overlay.SceneObject,
            OverlayText = overlay.AddText("Message", Theme.Body.Verbatim()),
        };

        foreach (Action command in panel.Commands)
        {
            CanvasGroupButton button = buttons.AddSecondaryButton(new CanvasGroupButton(), command.Method.Name, key: null);
            button.AddText("Command", Theme.Body).Text = command.Method.Name;
            button.Initialise(InterfaceSounds.Of(area), command);
        }

        return frame.Attach(panel);
    }
}
