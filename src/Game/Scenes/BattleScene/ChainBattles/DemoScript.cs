namespace Ironwake.Scenes.BattleScene.ChainBattles;

/// <summary>The same hooks, for a scene that only shows them.</summary>
public sealed class DemoScript : ChainBattleController;
