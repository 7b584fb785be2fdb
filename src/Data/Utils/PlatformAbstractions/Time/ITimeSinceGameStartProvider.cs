namespace Ironwake.Utils.PlatformAbstractions.Time;

/// <summary>One of the game's clocks: game time or real time.</summary>
public interface ITimeSinceGameStartProvider
{
    float TimeSinceGameStartInS { get; }
}
