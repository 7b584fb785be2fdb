namespace Ironwake.Engine;

/// <summary>Which time a wait counts.</summary>
public enum TimeBase
{
    /// <summary>Runs with the time scale.</summary>
    Game,

    /// <summary>Goes on while the game is paused.</summary>
    Real,
}

/// <summary>What a timed routine waits for between two of its parts. Every wait ends on a later frame.</summary>
public readonly struct Wait
{
    private Wait(float seconds, TimeBase timeBase, IEnumerator<Wait>? inner)
    {
        Duration = seconds;
        TimeBase = timeBase;
        Inner = inner;
    }

    public static Wait NextFrame => default;

    internal float Duration { get; }

    internal TimeBase TimeBase { get; }

    internal IEnumerator<Wait>? Inner { get; }

    public static Wait Seconds(float seconds) => new(seconds, TimeBase.Game, null);

    public static Wait RealSeconds(float seconds) => new(seconds, TimeBase.Real, null);

    /// <summary>Runs another routine to its end first.</summary>
    public static Wait For(IEnumerator<Wait> inner) => new(0, TimeBase.Game, inner);
}
