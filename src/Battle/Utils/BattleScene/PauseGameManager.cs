using Ironwake.Utils.PlatformAbstractions.Time;

namespace Ironwake.Utils.BattleScene;

/// <summary>Lets the battle stand still and go on at the speed that it had.</summary>
public sealed class PauseGameManager
{
    private readonly ITime _time;
    private float _prePauseTimeScale;
    private bool _wasPaused;

    public PauseGameManager(ITime time)
    {
        _time = time;
        _time.TimeScale = 1;
    }

    public event EventHandler? GamePaused;

    public event EventHandler? GameResumed;

    /// <summary>Also true when something else has stopped the time.</summary>
    public bool IsGamePaused => _time.TimeScale == 0;

    /// <summary>Call it every frame: the menu and the speed buttons stop the time by themselves.</summary>
    public void NoticePause()
    {
        if (IsGamePaused != _wasPaused)
            Report(IsGamePaused ? GamePaused : GameResumed);
    }

    public void PauseGame()
    {
        if (IsGamePaused)
            return;

        _prePauseTimeScale = _time.TimeScale;
        _time.TimeScale = 0;
        Report(GamePaused);
    }

    public void ResumeGame()
    {
        if (!IsGamePaused)
            return;

        _time.TimeScale = _prePauseTimeScale;
        Report(GameResumed);
    }

    private void Report(EventHandler? change)
    {
        _wasPaused = IsGamePaused;
        change?.Invoke(this, EventArgs.Empty);
    }
}
