using Ironwake.Diagnostics;

namespace Ironwake.Utils.Debugging;

/// <summary>The records of <see cref="DeviceDebugLog"/> once more, in a file that a reset leaves alone.</summary>
public static class CursorDebugLog
{
    private static readonly LogFile File = new("lobby_debug.ndjson");

    public static string LogPath => File.Path;

    public static void Log(
        string hypothesisId, string location, string message, object? data, string? runId = "pre-fix", string sessionId = "debug-session")
    {
        if (File.TryAppendRecord(() => DeviceDebugLog.CreateRecord(hypothesisId, location, message, data, runId, sessionId)) is { } failure)
            Engine.Log.Warning($"[CursorDebugLog] Write failed: {failure.GetType().Name}: {failure.Message}");
    }
}
