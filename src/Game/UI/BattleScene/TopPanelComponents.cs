using Ironwake.Tutorial.Highlighting;

namespace Ironwake.UI.BattleScene;

/// <summary>What the rest of the battle needs of the top of the screen.</summary>
public sealed record TopPanelComponents(
    IHighlightable PlayerCruiserHealthBar,
    IHighlightable AICruiserHealthBar,
    HeckleMessage PlayerHeckleMessage,
    HeckleMessage EnemyHeckleMessage);
