using Ironwake.Engine.Interface;

namespace Ironwake.UI.ScreensScene;

/// <summary>A longer notice with a title.</summary>
public sealed class MessageBoxBig : MessageBoxBase
{
    public required Label Title { get; init; }

    /// <summary>Replaces the message that is shown, if there is one.</summary>
    /// <param name="onClick">Runs on OK, not when the box is closed.</param>
    /// <param name="closeButtonText">In place of "OK".</param>
    public void ShowMessage(string title, string message, Action? onClick = null, string? closeButtonText = null)
    {
        Title.Text = title;
        Show(message, onClick, closeButtonText);
    }
}
