using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.Tutorial.Highlighting;
using Ironwake.UI;
using Ironwake.UI.Sound.Players;

namespace Ironwake.Tutorial;

/// <summary>Where the tutorial and the hints speak. It hangs in an upper corner.</summary>
public sealed class ExplanationPanel : SceneBehaviourWrapper, ICoreHighlighter
{
    /// <summary>The heights below count half units of the design.</summary>
    private const float HeightScale = 0.5f;

    private const float LARGE_HEIGHT = 770;
    private const float EXPANDED_HEIGHT = 570;
    private const float EXPANDED_HEIGHT_NO_BUTTONS = 460;
    private const float MID_HEIGHT = 430;
    private const float MID_HEIGHT_NO_BUTTONS = 320;
    private const float SHRUNK_HEIGHT = 220;
    private const float TEXT_RECT_BOTTOM_BUTTON = 150;
    private const float TEXT_RECT_BOTTOM_NO_BUTTON = 0;

    // From so many characters on, a text needs the next height.
    private const int ExpandedLength = 60;
    private const int LargeLength = 140;

    public required TextDisplayer TextDisplayer { get; init; }

    public required ExplanationDismissButton OkButton { get; init; }

    public required ExplanationDismissButton DoneButton { get; init; }

    public bool HasButton => OkButton.Enabled || DoneButton.Enabled;

    private RectTransform Sheet => SceneObject.GetRequiredComponent<RectTransform>();

    public void Initialise(SingleSoundPlayer soundPlayer)
    {
        TextDisplayer.Initialise(SceneObject);
        foreach (ExplanationDismissButton button in (ReadOnlySpan<ExplanationDismissButton>)[OkButton, DoneButton])
        {
            button.Initialise(soundPlayer);
            button.Enabled = false;
        }
    }

    public void ShrinkHeight() => SetHeight(SHRUNK_HEIGHT, TEXT_RECT_BOTTOM_NO_BUTTON);

    public void ExpandHeight()
    {
        (float height, float textBottom) = (TextDisplayer.Text.Length, HasButton) switch
        {
            (>= LargeLength, _) => (LARGE_HEIGHT, TEXT_RECT_BOTTOM_BUTTON),
            (>= ExpandedLength, true) => (EXPANDED_HEIGHT, TEXT_RECT_BOTTOM_BUTTON),
            (>= ExpandedLength, false) => (EXPANDED_HEIGHT_NO_BUTTONS, TEXT_RECT_BOTTOM_NO_BUTTON),
            (_, true) => (MID_HEIGHT, TEXT_RECT_BOTTOM_BUTTON),
            (_, false) => (MID_HEIGHT_NO_BUTTONS, TEXT_RECT_BOTTOM_NO_BUTTON),
        };
        SetHeight(height, textBottom);
    }

    /// <summary>It takes the corner that is further from what there is to see, and keeps it afterwards.</summary>
    public void Highlight(HighlightArgs args)
    {
        bool isLeft = args.CenterPosition.X > GameHost.Current.Screen.Size.X / 2;
        RectTransform sheet = Sheet;
        float margin = MathF.Abs(sheet.AnchoredPosition.X);
        sheet.AnchorMin = sheet.AnchorMax = sheet.Pivot = isLeft ? Anchor.TopLeft : Anchor.TopRight;
        sheet.AnchoredPosition = sheet.AnchoredPosition with { X = isLeft ? margin : -margin };
    }

    public void Unhighlight() { }

    private void SetHeight(float height, float textBottom)
    {
        Sheet.Height = height * HeightScale;
        RectTransform text = TextDisplayer.SceneObject.GetRequiredComponent<RectTransform>();
        text.OffsetMin = text.OffsetMin with { Y = textBottom * HeightScale };
    }
}

/// <summary>OK or Done. It is there only while it can be pressed.</summary>
public sealed class ExplanationDismissButton : CanvasGroupButton
{
    protected override bool ToggleVisibility => true;

    protected override void OnClicked()
    {
        base.OnClicked();

        // The next words, which nobody has read yet, have the same button.
        GameHost.Current.Pointer.IgnoreRestOfDoubleClick();
    }
}

/// <summary>Keeps the explanation panel as low as its words and buttons allow, for as long as the panel lasts.</summary>
public sealed class ExplanationPanelHeightManager
{
    private const int SHRUNK_CHARACTER_COUNT = 38;

    private readonly ExplanationPanel _explanationPanel;

    public ExplanationPanelHeightManager(ExplanationPanel explanationPanel)
    {
        _explanationPanel = explanationPanel;
        explanationPanel.DoneButton.EnabledChange += UpdatePanelHeight;
        explanationPanel.OkButton.EnabledChange += UpdatePanelHeight;
        explanationPanel.TextDisplayer.TextChanged += UpdatePanelHeight;
    }

    private void UpdatePanelHeight(object? sender, EventArgs e)
    {
        if (!_explanationPanel.HasButton && _explanationPanel.TextDisplayer.Text.Length < SHRUNK_CHARACTER_COUNT)
            _explanationPanel.ShrinkHeight();
        else
            _explanationPanel.ExpandHeight();
    }
}
