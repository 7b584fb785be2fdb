using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.UI.Sound;
using Ironwake.UI.Sound.Players;

namespace Ironwake.UI;

/// <summary>An element that clicks audibly and then does something.</summary>
public class ElementWithClickSound : ClickableTogglable
{
    private SingleSoundPlayer? _soundPlayer;
    private Action? _clickAction;
    private IDismissableEmitter? _parent;

    /// <summary>Nothing for a silent element.</summary>
    protected virtual SoundKey? ClickSound => SoundKeys.UI.Click;

    /// <param name="parent">The panel or menu that the element is on: once sent away, it comes back fresh.</param>
    public virtual void Initialise(SingleSoundPlayer? soundPlayer, Action? clickAction = null, IDismissableEmitter? parent = null)
    {
        Initialise();
        _soundPlayer = soundPlayer;
        _clickAction = clickAction;
        LeaveParent();
        _parent = parent;
        if (_parent is not null)
            _parent.Dismissed += OnParentDismissed;
    }

    public void DestroySelf()
    {
        LeaveParent();
        SceneObject.Destroy();
    }

    protected override void OnClicked()
    {
        if (ClickSound is { } clickSound)
            Play(clickSound);
        _clickAction?.Invoke();
    }

    protected override void OnGone() => LeaveParent();

    private void Play(SoundKey clickSound)
    {
        if (_soundPlayer is null)
            Log.Warning("Sound player is null");
        else
            _soundPlayer.PlaySoundAsync(clickSound).Forget("Click sound");
    }

    private void LeaveParent()
    {
        if (_parent is not null)
            _parent.Dismissed -= OnParentDismissed;
        _parent = null;
    }

    private void OnParentDismissed(object? sender, EventArgs e) => Reset();
}

/// <summary>A button whose text grows faint while it is off.</summary>
public class TextButton : ElementWithClickSound
{
    private Label? _text;

    protected override Graphic? Graphic => _text;

    public void Initialise(SingleSoundPlayer soundPlayer, IDismissableEmitter? parent)
    {
        base.Initialise(soundPlayer, null, parent);
        _text = SceneObject.GetComponentInChildren<Label>(includeInactive: true);
    }
}

/// <summary>Colours a clickable element by its state. What a click does is up to the other components of the object.</summary>
public sealed class ButtonFace : Control
{
    protected override void Submit() => PointerRouter.Click(SceneObject);
}
