using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.UI;
using Ironwake.UI.ScreensScene;

namespace Ironwake.Content.Layouts.Toolkit;

/// <summary>The two notices of the menus, each on a canvas of its own that lies over every screen.</summary>
internal static class MessageBoxes
{
    private const float MostMessageHeight = 560;

    public static MessageBox AddMessageBox(this SceneComponent parent, string id = "MessageBox")
    {
        Canvas holder = parent.AddDialogCanvas(id);
        Dialog dialog = new(holder, $"{id}Dialog");
        dialog.AddTitle("UI/MessageBox/Title");
        CanvasGroupButton ok = AddButtons(dialog);
        return holder.SceneObject.AddComponent(new MessageBox
        {
            Panel = dialog.Root, Label = dialog.Body.AddText("Message", Theme.Speech), OkBtn = ok, CloseButton = ok.Caption(),
        });
    }

    public static MessageBoxBig AddMessageBoxBig(this SceneComponent parent)
    {
        Canvas holder = parent.AddDialogCanvas("MessageBoxBig");
        Dialog dialog = new(holder, "MessageBoxBigDialog", Dialog.WideWidth);
        Label title = dialog.AddTitle(null);
        CanvasGroupButton ok = AddButtons(dialog);
        ScrollView page = dialog.Body.AddScrollList("Page");
        page.SceneObject.AddComponent(new ContentFitter { FitsHeight = true, GreatestHeight = MostMessageHeight });
        return holder.SceneObject.AddComponent(new MessageBoxBig
        {
            Panel = dialog.Root, Title = title, Label = page.Content!.AddText("Message", Theme.Body), OkBtn = ok, CloseButton = ok.Caption(),
        });
    }

    /// <summary>For dialogs that must lie over other scenes' screens too.</summary>
    public static Canvas AddDialogCanvas(this SceneComponent parent, string id) =>
        parent.AddRect(id).Stretch().SceneObject.AddComponent(new Canvas { SortingOrder = Theme.DialogOrder });

    private static CanvasGroupButton AddButtons(Dialog dialog)
    {
        dialog.AddClose(new CanvasGroupButton());
        return dialog.Actions.AddPanelButton(new CanvasGroupButton(), "OkButton", null, isPrimary: true);
    }
}
