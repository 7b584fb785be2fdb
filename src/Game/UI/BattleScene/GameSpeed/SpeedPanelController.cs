using Ironwake.Data;
using Ironwake.Tutorial.Highlighting;
using Ironwake.UI.Filters;
using Ironwake.UI.Sound.Players;
using Ironwake.Utils.PlatformAbstractions.Time;

namespace Ironwake.UI.BattleScene.GameSpeed;

/// <summary>The buttons for the battle's speed. Only a skirmish shows the one that pauses.</summary>
public sealed class SpeedPanelController : Highlightable
{
    public required GameSpeedButton SlowMotion { get; init; }

    public required GameSpeedButton NormalSpeed { get; init; }

    public required GameSpeedButton FastForward { get; init; }

    public required GameSpeedButton Pause { get; init; }

    public SpeedComponents Initialise(SingleSoundPlayer soundPlayer, IBroadcastingFilter enabledFilter)
    {
        GameSpeedButton[] buttons = [SlowMotion, NormalSpeed, FastForward, Pause];
        foreach (GameSpeedButton button in buttons)
            button.Initialise(soundPlayer, enabledFilter, TimeIW.Instance);

        Pause.IsVisible = ApplicationModel.Mode == GameMode.Skirmish;
        return new SpeedComponents(this, new ToggleButtonGroup(buttons, NormalSpeed), SlowMotion, NormalSpeed, FastForward, Pause);
    }

    /// <summary>The battle's speed must not outlast its scene.</summary>
    protected override void OnGone() => TimeIW.Instance.TimeScale = 1;
}
