using Ironwake.Engine;

namespace Ironwake.UI.ScreensScene;

/// <summary>A short notice, which can go away by itself.</summary>
public sealed class MessageBox : MessageBoxBase
{
    private const float AUTO_HIDE_TIME_IN_S = 3;

    /// <summary>A long message stays until it can have been read.</summary>
    private const float CharactersReadPerS = 15;

    private DelayedCall? _autoHide;

    /// <summary>Replaces the message that is shown, if there is one.</summary>
    /// <param name="onClick">Runs on OK, not when the box is closed.</param>
    /// <param name="closeButtonText">In place of "OK".</param>
    public void ShowMessage(string message, Action? onClick = null, string? closeButtonText = null, bool autoHide = false)
    {
        _autoHide?.Cancel();
        Show(message, onClick, closeButtonText);
        if (autoHide)
            _autoHide = CallAfter(Math.Max(AUTO_HIDE_TIME_IN_S, message.Length / CharactersReadPerS), HideMessage, TimeBase.Real);
    }
}
