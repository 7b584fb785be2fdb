using Ironwake.Tutorial.Highlighting;

namespace Ironwake.UI.BattleScene.GameSpeed;

/// <summary>The speed buttons, for hotkeys, the tutorial and the battle's end.</summary>
public sealed record SpeedComponents(
    IHighlightable SpeedButtonPanel,
    ToggleButtonGroup SpeedButtonGroup,
    IGameSpeedButton SlowMotionButton,
    IGameSpeedButton NormalSpeedButton,
    IGameSpeedButton FastForwardButton,
    IGameSpeedButton PauseButton);
