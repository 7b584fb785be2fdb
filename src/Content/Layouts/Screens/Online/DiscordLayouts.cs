using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Engine;
using Ironwake.Engine.Assets;
using Ironwake.Engine.Interface;
using Ironwake.Integrations.Discord;
using Ironwake.UI;

namespace Ironwake.Content.Layouts.Screens.Online;

/// <summary>The two pieces of interface that the companion service brings. The game makes them when it needs them.</summary>
internal static class DiscordLayouts
{
    private const int OverlayOrder = 32000;

    public static void Register(AssetCatalogue assets)
    {
        assets.RegisterTemplate(DiscordChallengeOverlay.TemplateName, BuildOverlay);
        assets.RegisterTemplate(DiscordLinkPresenter.RootName, BuildLinkControls);
    }

    private static SceneObject BuildOverlay()
    {
        Canvas canvas = new SceneObject(DiscordChallengeOverlay.TemplateName).AddComponent(new Canvas { SortingOrder = OverlayOrder });
        Dialog dialog = new(canvas, "ChallengeDialog", Dialog.WideWidth);
        dialog.AddTitle(Text("Title"));
        SceneObject spinner = dialog.Actions.AddSpinner("Spinner").SceneObject;
        dialog.Actions.AddSpacer();
        DiscordChallengeOverlay overlay = canvas.SceneObject.AddComponent(new DiscordChallengeOverlay
        {
            Panel = dialog.Root,

            // The challenger chose the name in it.
            Body = dialog.Body.AddText("Body", Theme.Speech with { HasMarkup = false }),
            Spinner = spinner,
            CancelButton = dialog.Actions.AddPanelButton(new CanvasGroupButton(), "CancelButton", Text("Cancel")),
            NoButton = dialog.Actions.AddPanelButton(new CanvasGroupButton(), "NoButton", Text("No")),
            YesButton = dialog.Actions.AddPanelButton(new CanvasGroupButton(), "YesButton", Text("Yes"), isPrimary: true),
        });
        dialog.Panel.SceneObject.AddComponent(new EscapeHandler(overlay.Decline, EscapeRank.Dialog));
        return canvas.SceneObject;

        static TextKey Text(string key) => TextKey.Common($"Discord/{key}");
    }

    private static SceneObject BuildLinkControls()
    {
        RectTransform root = new SceneObject(DiscordLinkPresenter.RootName).AddComponent<RectTransform>().AsRow().Fitted();
        CanvasGroupButton button = root.AddPanelButton(new CanvasGroupButton(), "GetCodeButton", null).Sized(0, Inputs.Height);
        root.SceneObject.AddComponent(new DiscordLinkControls { Button = button, ButtonLabel = button.Caption() });
        return root.SceneObject;
    }
}
