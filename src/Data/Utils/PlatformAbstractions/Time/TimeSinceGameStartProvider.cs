namespace Ironwake.Utils.PlatformAbstractions.Time;

/// <summary>Game time since start.</summary>
public sealed class TimeSinceGameStartProvider : ITimeSinceGameStartProvider
{
    public float TimeSinceGameStartInS => TimeIW.Instance.TimeSinceGameStartInS;
}
