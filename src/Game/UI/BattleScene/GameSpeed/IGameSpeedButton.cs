namespace Ironwake.UI.BattleScene.GameSpeed;

/// <summary>A speed button, as hotkeys and the menu see it.</summary>
public interface IGameSpeedButton : IToggleButton
{
    /// <summary>Does what a click does, also while the button is hidden or switched off.</summary>
    void TriggerClick();
}
