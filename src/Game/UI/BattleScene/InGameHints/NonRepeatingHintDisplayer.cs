namespace Ironwake.UI.BattleScene.InGameHints;

/// <summary>Lets each hint through once.</summary>
public sealed class NonRepeatingHintDisplayer(IHintDisplayer coreDisplayer) : IHintDisplayer
{
    private readonly HashSet<string> _shownHints = [];

    public void ShowHint(string hint)
    {
        if (_shownHints.Add(hint))
            coreDisplayer.ShowHint(hint);
    }

    public void HideHint(string hint) => coreDisplayer.HideHint(hint);

    public void HideAllHints() => coreDisplayer.HideAllHints();
}
