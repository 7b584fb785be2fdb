using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.UI;
using Ironwake.UI.Sound;

namespace Ironwake.PvP;

/// <summary>The notice of online matches. Unlike the menus' it can only be answered, and it stays until its owner hides it.</summary>
public sealed class PvPMessageBox : SceneComponent
{
    private const float AutoHideTimeInS = 3;

    private Action? _onClick;
    private DelayedCall? _autoHide;

    /// <summary>The box, with what keeps the pointer from all behind it.</summary>
    public required SceneObject Panel { get; init; }

    public required Label Label { get; init; }

    public required CanvasGroupButton OkBtn { get; init; }

    public void ShowMessage(string message, Action? onClick = null, bool autoHide = false)
    {
        Label.Text = message;
        _onClick = onClick;
        Panel.IsActive = true;
        _autoHide?.Cancel();
        _autoHide = autoHide ? CallAfter(AutoHideTimeInS, HideMessage) : null;
    }

    public void HideMessage() => Panel.IsActive = false;

    protected override void OnCreated() => OkBtn.Initialise(InterfaceSounds.Of(this), () => _onClick?.Invoke());
}
