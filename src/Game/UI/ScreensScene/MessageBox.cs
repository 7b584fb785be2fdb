using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.UI.Sound.Players;
using Ironwake.Utils.Localisation;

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

/// <summary>A notice that the player answers with OK, or closes.</summary>
public abstract class MessageBoxBase : SceneComponent
{
    private const string OK_KEY = "UI/OkButton";

    private Action? _onClick;

    /// <summary>The whole box. Its first button is the one that closes it.</summary>
    public required SceneObject Panel { get; init; }

    public required Label Label { get; init; }

    /// <summary>The words on <see cref="OkBtn"/>.</summary>
    public Label? CloseButton { get; init; }

    public required CanvasGroupButton OkBtn { get; init; }

    public void Initialise(SingleSoundPlayer soundPlayer, Action? onClick = null)
    {
        _onClick = onClick;
        Panel.GetComponentInChildren<CanvasGroupButton>(includeInactive: true)?.Initialise(soundPlayer, HideMessage);
        OkBtn.Initialise(soundPlayer, OnClick);
    }

    public void HideMessage() => Panel.IsActive = false;

    protected void Show(string message, Action? onClick, string? closeButtonText)
    {
        CloseButton?.Text = string.IsNullOrEmpty(closeButtonText) ? LocTableCache.ScreensSceneTable.GetString(OK_KEY) : closeButtonText;
        Label.Text = message;
        _onClick = onClick;
        Panel.IsActive = true;
    }

    // The box goes first: an action that fails leaves nobody stuck, and one that shows the next message isn't undone.
    private void OnClick()
    {
        HideMessage();
        _onClick?.Invoke();
    }
}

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
