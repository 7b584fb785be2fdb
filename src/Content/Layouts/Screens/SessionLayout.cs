using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.PvP.ApplicationLifecycle;
using Ironwake.PvP.Popups;
using Ironwake.UI;

namespace Ironwake.Content.Layouts.Screens;

/// <summary>What a scene needs in order to start an online session, and the session's own dialogs.</summary>
internal static class SessionLayout
{
    private const float BarWidth = 320;

    /// <summary>Both matchmaking scenes have it: the last session's objects have been torn down.</summary>
    public static void AddTo(Scene scene)
    {
        scene.Create(ApplicationController.ObjectName).AddComponent<ApplicationController>();
        Canvas canvas = scene.AddCanvas(PopupManager.ObjectName, Theme.DialogOrder);
        canvas.SceneObject.AddComponent(new PopupManager { CreatePanel = () => BuildPopup(canvas) });
    }

    public static ClientIronwakeLoadingScreen AddLoadingScreen(Scene scene)
    {
        Canvas canvas = scene.AddCanvas("PlayersLoading", Theme.DialogOrder);
        Dialog dialog = new(canvas, "PlayersLoadingDialog");
        dialog.AddTitle(TextKey.Common("Popups/WaitingForPlayers"));
        return canvas.SceneObject.AddComponent(new ClientIronwakeLoadingScreen
        {
            Panel = dialog.Root,
            CreateBar = () =>
            {
                RectTransform row = dialog.Body.AddRow("Player");
                return (row.AddText("Name", Theme.Body.Verbatim()).Growing(), row.AddBar("Progress", BarWidth));
            },
        });
    }

    private static PopupPanel BuildPopup(Canvas canvas)
    {
        Dialog dialog = new(canvas, "Popup", Dialog.WideWidth);
        return dialog.Root.AddComponent(new PopupPanel
        {
            Box = dialog.Panel.SceneObject.RectTransform!,
            TitleText = dialog.AddTitle(null),
            MainText = dialog.Body.AddText("Message", Theme.Speech with { HasMarkup = false }),
            LoadingSpinner = dialog.Actions.AddSpinner("LoadingSpinner").SceneObject,
            ConfirmButton = dialog.ClosesWith(dialog.Actions.AddPanelButton(new CanvasGroupButton(), "OkButton", "UI/OkButton", isPrimary: true)),
        });
    }
}
