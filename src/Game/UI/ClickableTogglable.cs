using Ironwake.Engine;
using Ironwake.Engine.Input;
using Ironwake.Engine.Interface;
using Ironwake.Tutorial.Highlighting;
using Ironwake.Utils;

namespace Ironwake.UI;

/// <summary>An element that answers the pointer's main button.</summary>
public abstract class ClickableTogglable
    : Togglable, IClickableEmitter, IPointerUpDownEmitter, IPointerClick, IPointerDown, IPointerUp, IPointerEnter, IPointerExit
{
    private bool _isPressed;
    private bool _isHover;

    // Outlasts a reset, so that whoever heard of the press hears of its end.
    private bool _isPointerUpOwed;

    public event EventHandler? Clicked;

    public event EventHandler? PointerDown;

    public event EventHandler? PointerUp;

    /// <summary>Shows the element as the chosen one. A click that chooses does so by itself.</summary>
    public bool IsSelected
    {
        set
        {
            if (SelectedFeedbackIcon is not null)
                SelectedFeedbackIcon.IsActive = value;
            if (GetComponent<ButtonFace>() is { } face)
                face.IsSelected = value;
        }
    }

    /// <summary>What is seen only while the element is the chosen one.</summary>
    protected SceneObject? SelectedFeedbackIcon { get; set; }

    protected virtual bool ShowPressedFeedback => true;

    protected virtual bool ShowHoverFeedback => true;

    public virtual void OnPointerDown(PointerEvent pointer)
    {
        if (pointer.Button != PointerButton.Primary)
            return;

        _isPressed = true;
        _isPointerUpOwed = true;
        if (Enabled && ShowPressedFeedback)
            ShowClickedState();
        PointerDown?.Invoke(this, EventArgs.Empty);
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        if (pointer.Button == PointerButton.Primary)
            LetGo();
    }

    public virtual void OnPointerEnter(PointerEvent pointer)
    {
        _isHover = true;
        if (Enabled && ShowHoverFeedback && !_isPressed)
            ShowHoverState();
    }

    public virtual void OnPointerExit(PointerEvent pointer)
    {
        _isHover = false;
        if (Enabled && ShowHoverFeedback && !_isPressed)
            ShowEnabledState();
    }

    public void OnPointerClick(PointerEvent pointer)
    {
        if (pointer.Button != PointerButton.Primary)
            return;

        OnClicked();
        if (SelectedFeedbackIcon is not null)
            IsSelected = true;
        Clicked?.Invoke(this, EventArgs.Empty);
    }

    protected abstract void OnClicked();

    protected virtual void ShowClickedState() => SetAlpha(Alpha.PRESSED);

    protected virtual void ShowHoverState() => SetAlpha(Alpha.HOVER);

    /// <summary>Forgets the pointer and shows anew whether the element is on.</summary>
    protected void Reset()
    {
        _isPressed = false;
        _isHover = false;
        Enabled = Enabled;
    }

    /// <summary>An element that is switched off or hidden under the pointer doesn't hear it leave.</summary>
    protected override void OnDisabled()
    {
        _isHover = false;
        if (_isPointerUpOwed)
            LetGo();
    }

    private void LetGo()
    {
        _isPressed = false;
        _isPointerUpOwed = false;
        if (Enabled && ShowPressedFeedback)
        {
            if (_isHover)
                ShowHoverState();
            else
                ShowEnabledState();
        }

        PointerUp?.Invoke(this, EventArgs.Empty);
    }
}

/// <summary>Something that announces when it is pressed and let go.</summary>
public interface IPointerUpDownEmitter
{
    event EventHandler? PointerDown;

    event EventHandler? PointerUp;
}

/// <summary>A panel or menu that can be sent away.</summary>
public interface IDismissableEmitter
{
    event EventHandler? Dismissed;
}

/// <summary>A button of the battle, as the tutorial sees it.</summary>
public interface IButton : IClickableEmitter, IHighlightable;

/// <summary>Announces clicks on its object and does nothing else.</summary>
public sealed class ClickableEmitter : SceneComponent, IClickableEmitter, IPointerClick
{
    public event EventHandler? Clicked;

    public void OnPointerClick(PointerEvent pointer) => Clicked?.Invoke(this, EventArgs.Empty);
}
