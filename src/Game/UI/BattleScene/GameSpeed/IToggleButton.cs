namespace Ironwake.UI.BattleScene.GameSpeed;

/// <summary>One of several buttons of which one is the chosen one.</summary>
public interface IToggleButton : IButton
{
    bool IsSelected { get; set; }
}
