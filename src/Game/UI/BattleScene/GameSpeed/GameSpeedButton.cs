using Ironwake.UI.Filters;
using Ironwake.UI.Sound.Players;
using Ironwake.Utils.PlatformAbstractions.Time;

namespace Ironwake.UI.BattleScene.GameSpeed;

/// <summary>Lets the battle run at its speed while it is the chosen one.</summary>
public sealed class GameSpeedButton : CanvasGroupButton, IGameSpeedButton
{
    private const float DEFAULT_TIME_SCALE = 1;

    private ITime _time = null!;

    public required float TimeScale { get; init; }

    /// <summary>Holds for a hidden button too.</summary>
    public new bool IsSelected
    {
        get;
        set
        {
            base.IsSelected = field = value;
            _time.TimeScale = value ? TimeScale : DEFAULT_TIME_SCALE;
        }
    }

    public void Initialise(SingleSoundPlayer soundPlayer, IBroadcastingFilter enabledFilter, ITime time)
    {
        Initialise(soundPlayer);
        _time = time;
        IsSelected = false;
        _ = new FilterToggler(enabledFilter, this);
    }

    public void TriggerClick() => OnPointerClick(default);
}
