using System.Diagnostics;

namespace Ironwake.Diagnostics;

/// <summary>Writes the steps of one operation into the <see cref="LoadoutTimingDebugLog"/>, each with the time since the first.</summary>
public readonly struct StepTimer
{
    /// <summary>The hypothesis of all that the player does in loadout and shop.</summary>
    public const string Interaction = "LOADOUT_INTERACTION";

    /// <summary>The hypothesis of the loadout's panels as they collect what they offer.</summary>
    public const string Collecting = "H4";

    /// <summary>The hypothesis of the templates that are loaded ahead of need.</summary>
    public const string Preloading = "H1";

    private const string RunId = "run1";

    private readonly string _hypothesisId;
    private readonly string _location;
    private readonly long _start = Stopwatch.GetTimestamp();

    /// <summary>Writes the first step.</summary>
    public StepTimer(string hypothesisId, string location, string message, string data = "")
    {
        _hypothesisId = hypothesisId;
        _location = location;
        Note(hypothesisId, location, message, data);
    }

    /// <summary>The time since the first step, as the log writes it.</summary>
    public string Elapsed => $"elapsedMs={Stopwatch.GetElapsedTime(_start).TotalMilliseconds:F0}";

    /// <summary>Writes a step that stands alone.</summary>
    public static void Note(string hypothesisId, string location, string message, string data = "") =>
        LoadoutTimingDebugLog.Append(RunId, hypothesisId, location, message, data);

    /// <param name="data">In place of <see cref="Elapsed"/>.</param>
    public void Record(string message, string? data = null) => Note(_hypothesisId, _location, message, data ?? Elapsed);
}
