using System.Text.Json.Nodes;
using Ironwake.Diagnostics;

namespace Ironwake.Utils.Debugging;

/// <summary>A log for callers whose data is JSON already.</summary>
public static class AgentDebugLogger
{
    private const string SessionId = "015a15";

    private static readonly LogFile File = new($"debug-{SessionId}.log");

    public static string LogPath => File.Path;

    public static void Log(string location, string message, string hypothesisId, string runId, string? dataJson) => File.TryAppendRecord(() => new
    {
        sessionId = SessionId,
        runId,
        hypothesisId,
        location,
        message,
        data = JsonNode.Parse(string.IsNullOrWhiteSpace(dataJson) ? "{}" : dataJson),
        timestamp = LogFile.Timestamp,
    });
}
