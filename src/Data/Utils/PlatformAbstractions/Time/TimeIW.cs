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
