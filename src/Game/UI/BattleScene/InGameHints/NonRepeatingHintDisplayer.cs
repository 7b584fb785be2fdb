namespace Ironwake.UI.BattleScene.InGameHints;

/// <summary>Lets each hint through once, and none that the player has already followed.</summary>
public sealed class NonRepeatingHintDisplayer(IHintDisplayer coreDisplayer) : IHintDisplayer
{
    private readonly HashSet<string> _settledHints = [];

    public void ShowHint(string hint)
    {
        if (_settledHints.Add(hint))
            coreDisplayer.ShowHint(hint);
    }

    public void HideHint(string hint)
    {
        _settledHints.Add(hint);
        coreDisplayer.HideHint(hint);
    }

    public void HideAllHints() => coreDisplayer.HideAllHints();
}
