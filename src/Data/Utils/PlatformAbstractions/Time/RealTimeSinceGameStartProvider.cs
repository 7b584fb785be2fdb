namespace Ironwake.Utils.PlatformAbstractions.Time;

/// <summary>Real time since start; it goes on while the game is paused.</summary>
public sealed class RealTimeSinceGameStartProvider : ITimeSinceGameStartProvider
{
    public float TimeSinceGameStartInS => TimeIW.Instance.UnscaledTimeSinceGameStartInS;
}
