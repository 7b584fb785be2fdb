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
