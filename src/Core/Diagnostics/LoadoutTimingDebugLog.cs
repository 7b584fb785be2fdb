using System.Diagnostics;

namespace Ironwake.Diagnostics;

/// <summary>Tells developers how long the steps of the menus take. Each line opens the file: never call it every frame.</summary>
public static class LoadoutTimingDebugLog
{
    private const string SessionId = "7b0e35";

    private static readonly LogFile File = new($"debug-{SessionId}.log");

    public static string GetLogFilePath() => File.Path;

    public static void Append(string? runId, string? hypothesisId, string location, string message, string? data = null) =>
        File.TryAppendRecord(() =>
        {
            long timestamp = LogFile.Timestamp;
            return new
            {
                sessionId = SessionId,
                runId = runId ?? "run1",
                hypothesisId = hypothesisId ?? "",
                location,
                message,
                data = data ?? "",
                timestamp,
                id = $"log_{timestamp}_{Guid.NewGuid().ToString("N")[..8]}",
            };
        });
}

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
