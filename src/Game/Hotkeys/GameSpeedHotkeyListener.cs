using Ironwake.UI.BattleScene.GameSpeed;

namespace Ironwake.Hotkeys;

/// <summary>Presses the speed buttons.</summary>
public sealed class GameSpeedHotkeyListener : HotkeyListener
{
    public GameSpeedHotkeyListener(IHotkeyDetector hotkeyDetector, SpeedComponents speed) : base(hotkeyDetector)
    {
        Bind(Hotkey.PauseSpeed, speed.PauseButton);
        Bind(Hotkey.SlowMotion, speed.SlowMotionButton);
        Bind(Hotkey.NormalSpeed, speed.NormalSpeedButton);
        Bind(Hotkey.FastForward, speed.FastForwardButton);
        Bind(Hotkey.ToggleSpeed, speed.PauseButton, () => (speed.PauseButton.IsSelected ? speed.NormalSpeedButton : speed.PauseButton).TriggerClick());
    }

    private void Bind(Hotkey hotkey, IGameSpeedButton button) => Bind(hotkey, button, button.TriggerClick);
}
