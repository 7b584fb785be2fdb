namespace Ironwake.UI.BattleScene.InGameHints;

/// <summary>Shows the player one hint at a time.</summary>
public interface IHintDisplayer
{
    void ShowHint(string hint);

    /// <summary>Hides this hint, and no other that has taken its place.</summary>
    void HideHint(string hint);

    void HideAllHints();
}
