using System.Diagnostics;

namespace Ironwake.Diagnostics;

/// <summary>Writes the steps of one operation into the <see cref="LoadoutTimingDebugLog"/>, each with the time since the first.</summary>
public readonly struct StepTimer
{
    private const string RunId = "run1";

    private readonly string _hypothesisId;
    private readonly string _location;
    private readonly long _start = Stopwatch.GetTimestamp();

    /// <summary>Writes the first step.</summary>
    public StepTimer(string hypothesisId, string location, string message, string data = "")
    {
        _hypothesisId = hypothesisId;
        _location = location;
        LoadoutTimingDebugLog.Append(RunId, hypothesisId, location, message, data);
    }

    public void Record(string message) => LoadoutTimingDebugLog.Append(
        RunId, _hypothesisId, _location, message, $"elapsedMs={Stopwatch.GetElapsedTime(_start).TotalMilliseconds:F0}");
}
