using Ironwake.Data.Static;
using Ironwake.Engine.Interface;
using Ironwake.UI.Sound;
using Ironwake.UI.Sound.Players;

namespace Ironwake.UI;

/// <summary>A button whose whole look grows faint with the canvas group on its object.</summary>
public class CanvasGroupButton : ElementWithClickSound
{
    private const string SELECTED_FEEDBACK = "SelectedFeedback";

    private CanvasGroup? _canvasGroup;

    /// <summary>Whether a click makes the button the chosen one and shows its child "SelectedFeedback".</summary>
    public bool HasFeedback { get; init; }

    protected override CanvasGroup? CanvasGroup => _canvasGroup;

    public override void Initialise(SingleSoundPlayer? soundPlayer, Action? clickAction = null, IDismissableEmitter? parent = null)
    {
        _canvasGroup = SceneObject.GetRequiredComponent<CanvasGroup>();
        base.Initialise(soundPlayer, clickAction, parent);
        if (HasFeedback)
            SelectedFeedbackIcon = SceneObject.GetChild(SELECTED_FEEDBACK);
    }
}

/// <summary>A button that sounds heavier.</summary>
public sealed class CanvasGroupButtonChunky : CanvasGroupButton
{
    protected override SoundKey? ClickSound => SoundKeys.UI.ChunkyClick;
}
