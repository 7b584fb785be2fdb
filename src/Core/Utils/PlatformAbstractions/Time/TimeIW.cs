using Ironwake.Engine;

namespace Ironwake.Utils.PlatformAbstractions.Time;

/// <summary>The clock of the running host.</summary>
public sealed class TimeIW : ITime
{
    private static ITime? _instance;

    private TimeIW() { }

    public static ITime Instance => _instance ??= new TimeIW();

    public float TimeScale
    {
        get => Clock.TimeScale.Value;
        set => Clock.TimeScale.Set(Engine.TimeScale.Game, value);
    }

    public float TimeSinceGameStartInS => Clock.Time;

    public float UnscaledTimeSinceGameStartInS => Clock.RealTime;

    public float UnscaledDeltaTime => Clock.UnscaledDeltaTime;

    public float DeltaTime => Clock.DeltaTime;

    public ITimeSinceGameStartProvider TimeSinceGameStartProvider { get; } = new TimeSinceGameStartProvider();

    public ITimeSinceGameStartProvider RealTimeSinceGameStartProvider { get; } = new RealTimeSinceGameStartProvider();

    private static Clock Clock => GameHost.Current.Clock;

    /// <summary>Forgets the instance; the next use makes a new one.</summary>
    public static void ClearInstance() => _instance = null;
}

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

/// <summary>Knows how much game time the current tick stands for.</summary>
public interface IDeltaTimeProvider
{
    /// <summary>Seconds of game time; 0 while the game is paused.</summary>
    float DeltaTime { get; }
}

/// <summary>One of the game's clocks: game time or real time.</summary>
public interface ITimeSinceGameStartProvider
{
    float TimeSinceGameStartInS { get; }
}

/// <summary>Game time since start.</summary>
public sealed class TimeSinceGameStartProvider : ITimeSinceGameStartProvider
{
    public float TimeSinceGameStartInS => TimeIW.Instance.TimeSinceGameStartInS;
}

/// <summary>Real time since start; it goes on while the game is paused.</summary>
public sealed class RealTimeSinceGameStartProvider : ITimeSinceGameStartProvider
{
    public float TimeSinceGameStartInS => TimeIW.Instance.UnscaledTimeSinceGameStartInS;
}
