using Ironwake.Engine.Interface;
using Ironwake.Tutorial.Highlighting;
using Ironwake.Utils;

namespace Ironwake.UI;

/// <summary>
/// The base of what can be switched off on a screen. Its owner calls <see cref="Initialise"/> first. An element that is off
/// is fainter and takes no clicks.
/// </summary>
public class Togglable : SceneBehaviourWrapper, IHighlightable
{
    private bool _enabled;

    /// <summary>Raised by every setting of <see cref="Enabled"/>, also to the value that it had.</summary>
    public event EventHandler? EnabledChange;

    /// <summary>How much larger than its rectangle the element looks to the tutorial.</summary>
    public float HighlightSizeMultiplier { get; init; } = 1;

    public bool Enabled
    {
        get => _enabled;
        set
        {
            _enabled = value;
            if (Disable)
                IsEnabled = value;
            SetGroupInteractable(value);

            if (value)
                ShowEnabledState();
            else
                ShowDisabledState();

            if (ToggleVisibility)
                SceneObject.IsActive = value;
            EnabledChange?.Invoke(this, EventArgs.Empty);
        }
    }

    /// <summary>Whether the component runs only while the element is on.</summary>
    protected virtual bool Disable => true;

    /// <summary>Whether the element is hidden while it is off.</summary>
    protected virtual bool ToggleVisibility => false;

    /// <summary>What shows the state by its opacity, if not the group.</summary>
    protected virtual Graphic? Graphic => null;

    protected virtual CanvasGroup? CanvasGroup => null;

    public void Initialise()
    {
        _enabled = true;
        SetGroupInteractable(true);
    }

    public HighlightArgs CreateHighlightArgs(HighlightArgsFactory highlightArgsFactory) =>
        highlightArgsFactory.CreateForOnCanvasObject(
            SceneObject.GetRequiredComponent<RectTransform>(), HighlightSizeMultiplier);

    protected virtual void ShowEnabledState() => SetAlpha(Alpha.ENABLED);

    protected virtual void ShowDisabledState() => SetAlpha(Alpha.DISABLED);

    protected void SetAlpha(float alpha)
    {
        if (Graphic is { } graphic)
            graphic.Colour = graphic.Colour.WithAlpha(alpha);
        if (CanvasGroup is { } group)
            group.Opacity = alpha;
    }

    private void SetGroupInteractable(bool isInteractable)
    {
        if (CanvasGroup is not { } group)
            return;
        group.IsInteractable = isInteractable;
        group.CatchesPointer = isInteractable;
    }
}
