using Ironwake.Utils.PlatformAbstractions.Time;

namespace Ironwake.Utils.BattleScene;

/// <summary>Lets the battle stand still and go on at the speed that it had.</summary>
public sealed class PauseGameManager
{
    private readonly ITime _time;
    private float _prePauseTimeScale;

    public PauseGameManager(ITime time)
    {
        _time = time;
        _time.TimeScale = 1;
    }

    public event EventHandler? GamePaused;

    public event EventHandler? GameResumed;

    /// <summary>Also true when something else has stopped the time.</summary>
    public bool IsGamePaused => _time.TimeScale == 0;

    public void PauseGame()
    {
        if (IsGamePaused)
            return;

        _prePauseTimeScale = _time.TimeScale;
        _time.TimeScale = 0;
        GamePaused?.Invoke(this, EventArgs.Empty);
    }

    public void ResumeGame()
    {
        if (!IsGamePaused)
            return;

        _time.TimeScale = _prePauseTimeScale;
        GameResumed?.Invoke(this, EventArgs.Empty);
    }
}
