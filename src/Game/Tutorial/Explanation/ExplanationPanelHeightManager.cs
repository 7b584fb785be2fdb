namespace Ironwake.Tutorial.Explanation;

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
