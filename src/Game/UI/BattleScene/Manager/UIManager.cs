namespace Ironwake.UI.BattleScene.Manager;

/// <summary>The one owner of what is selected in the battle.</summary>
public class UIManager;
