using Ironwake.Engine;

namespace Ironwake.Diagnostics;

/// <summary>Tells developers how long the steps of the menus take.</summary>
public static class LoadoutTimingDebugLog
{
    // PENDING(issue 20): the lines go to a file of their own.
    public static void Append(string? runId, string? hypothesisId, string location, string message, string? data = null) =>
        Log.Information($"[{hypothesisId}] {runId} {location}: {message} {data}");
}
