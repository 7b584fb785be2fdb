using Ironwake.Engine.Input;

namespace Ironwake.Engine.Interface;

/// <summary>An element that the player works with. It shows its state in the colours of its <see cref="Look"/>.</summary>
public abstract class Control : Element, IPointerEnter, IPointerExit, IPointerDown, IPointerUp
{
    private readonly List<Graphic> _faces = [];
    private ControlState? _shownState;
    private ControlLook? _look;
    private bool _isHovered;
    private bool _isPressed;

    /// <summary>The control's own switch; a <see cref="CanvasGroup"/> above can make it idle too.</summary>
    public bool IsInteractable { get; set; } = true;

    /// <summary>Whether the control and all groups above it let it react.</summary>
    public bool CanInteract => IsInteractable && CanvasGroup.IsInteractableAt(SceneObject);

    /// <summary>Shows the control as the chosen one among its like.</summary>
    public bool IsSelected { get; set; }

    /// <summary>Whether keys go to this control.</summary>
    public bool IsFocused => GameHost.Current.Interface.Focused == this;

    /// <summary>The colours by state. Without a look, the graphics keep the colours that they have.</summary>
    public ControlLook? Look
    {
        get => _look;
        set
        {
            _look = value;
            _shownState = null;
        }
    }

    /// <summary>The graphic that takes the look's back colour.</summary>
    public Graphic? Background { get; set; }

    public ControlState State
    {
        get
        {
            if (!CanInteract)
                return ControlState.Disabled;
            if (_isPressed)
                return ControlState.Pressed;
            if (IsSelected || IsFocused)
                return ControlState.Selected;
            return _isHovered ? ControlState.Hovered : ControlState.Normal;
        }
    }

    /// <summary>Gives text or an icon on the control the look's face colour.</summary>
    public void AddFace(Graphic face)
    {
        _faces.Add(face);
        _shownState = null;
    }

    /// <summary>Lets keys go to this control until another one takes them.</summary>
    public void Focus() => GameHost.Current.Interface.Focused = this;

    /// <summary>What Return or the space bar does while the control is focused.</summary>
    protected virtual void Submit() { }

    /// <summary>Reads the keys of this frame while the control is focused.</summary>
    protected internal virtual void HandleKeys(InputState input)
    {
        if (input.WasPressed(KeyCode.Return) || input.WasPressed(KeyCode.KeypadEnter) || input.WasPressed(KeyCode.Space))
            Submit();
    }

    public virtual void OnPointerEnter(PointerEvent pointer) => _isHovered = true;

    public virtual void OnPointerExit(PointerEvent pointer) => _isHovered = false;

    public virtual void OnPointerDown(PointerEvent pointer) => _isPressed |= pointer.Button == PointerButton.Primary;

    public virtual void OnPointerUp(PointerEvent pointer) => _isPressed &= pointer.Button != PointerButton.Primary;

    internal override void OnAttached()
    {
        base.OnAttached();
        RectTransform.Control = this;
    }

    internal override void LeaveSystem(GameHost host)
    {
        _isHovered = false;
        _isPressed = false;
        if (IsFocused)
            host.Interface.Focused = null;
    }

    /// <summary>Runs when keys begin or cease to go to the control.</summary>
    protected internal virtual void OnFocusChanged(bool isFocused) { }

    /// <summary>Colours the graphics if the state has changed. Runs before they are drawn.</summary>
    internal void ShowState()
    {
        if (_look is null || State is var state && state == _shownState)
            return;

        _shownState = state;
        ControlColours colours = _look.For(state);
        if (Background is { } background)
            background.Colour = colours.Back;
        foreach (Graphic face in _faces)
            face.Colour = colours.Face;
    }
}
