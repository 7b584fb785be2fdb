namespace Ironwake.Utils.PlatformAbstractions.Time;

/// <summary>All that the game knows about time, in seconds.</summary>
public interface ITime : IDeltaTimeProvider
{
    /// <summary>The speed of game time. Setting it sets the game's own speed, which a menu's pause outweighs.</summary>
    float TimeScale { get; set; }

    /// <summary>Game time; it stands still while the game is paused.</summary>
    float TimeSinceGameStartInS { get; }

    /// <summary>Real time, whatever the time scale is.</summary>
    float UnscaledTimeSinceGameStartInS { get; }

    /// <summary>The real length of the current frame.</summary>
    float UnscaledDeltaTime { get; }

    /// <summary>The clock of <see cref="TimeSinceGameStartInS"/>.</summary>
    ITimeSinceGameStartProvider TimeSinceGameStartProvider { get; }

    /// <summary>The clock of <see cref="UnscaledTimeSinceGameStartInS"/>.</summary>
    ITimeSinceGameStartProvider RealTimeSinceGameStartProvider { get; }
}
