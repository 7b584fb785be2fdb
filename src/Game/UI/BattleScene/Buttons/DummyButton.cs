using Ironwake.Tutorial.Highlighting;

namespace Ironwake.UI.BattleScene.Buttons;

/// <summary>Stands where there is no button, and is never clicked.</summary>
public abstract class DummyButton : IButton
{
    public event EventHandler? Clicked
    {
        add { }
        remove { }
    }

    public void TriggerClick() { }

    public HighlightArgs CreateHighlightArgs(HighlightArgsFactory highlightArgsFactory) =>
        throw new InvalidOperationException("There is no button to point at.");
}
