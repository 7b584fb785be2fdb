using System.Globalization;
using Ironwake.Diagnostics;
using Ironwake.Engine;
using Ironwake.Engine.Storage;

namespace Ironwake.Utils.Debugging;

/// <summary>What lobbies and matchmaking did on this device, a line of JSON each, to be looked at after a match that failed.</summary>
public static class DeviceDebugLog
{
    public const string PvpDiagnosticsFileName = "pvp_priv_diag.txt";

    private const string RunIdKey = "StartupDebug.RunId";
    private const string LastStageKey = "StartupDebug.LastStage";
    private const string LastStageTimeKey = "StartupDebug.LastStageTime";

    private static readonly string[] PvpKeywords = ["pvp_priv", "pvp-priv", "lobbynotfound", "joinlobbybycode", "lobbyserviceexception"];
    private static readonly string[] ConfigKeywords = ["lobby config", "lobbyconfig"];

    public static string LogFilePath => File.Path;

    public static string LastStage => Preferences.GetText(LastStageKey);

    internal static LogFile File { get; } = new("startup_debug.ndjson");

    private static Preferences Preferences => GameHost.Current.Preferences;

    /// <param name="data">Anything that can be written as JSON. Never a secret, a token or a relay's key.</param>
    public static void Log(
        string hypothesisId, string location, string message, object? data, string? runId = null, string sessionId = "startup-debug") =>
        File.TryAppendRecord(() => CreateRecord(
            hypothesisId, location, message, data, string.IsNullOrEmpty(runId) ? Preferences.GetText(RunIdKey, "run") : runId, sessionId));

    public static void Reset(string? runId)
    {
        try
        {
            File.Delete();
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            // The next run's lines then follow the old ones.
        }

        if (!string.IsNullOrEmpty(runId))
            Preferences.Set(RunIdKey, runId);
        Preferences.Save();
    }

    /// <summary>On disk at once, so that it outlasts a crash in this frame.</summary>
    public static void MarkStage(string? stage)
    {
        Preferences.Set(LastStageKey, stage ?? "");
        Preferences.Set(LastStageTimeKey, GameHost.Current.Clock.RealTime.ToString(CultureInfo.InvariantCulture));
        Preferences.Save();
    }

    /// <summary>Writes the last lines about private lobbies to a file of the data folder, and gives its path; null if nothing was written.</summary>
    public static string? ExportPvpDiagnostics(string fileName, int maxLines, bool copyToClipboard)
    {
        string[] lines = [.. File.TryReadAllLines().Where(line => IsPvpLogLine(line) || HasAny(line, ConfigKeywords)).TakeLast(maxLines)];
        if (lines.Length == 0)
            return null;

        try
        {
            string path = GameHost.Current.Folder.PathOf(fileName);
            string text = string.Join('\n', lines);
            System.IO.File.WriteAllText(path, text);
            if (copyToClipboard)
                GameHost.Current.Window.ClipboardText = text;
            return path;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or ArgumentException)
        {
            return null;
        }
    }

    internal static bool IsPvpLogLine(string line) => HasAny(line, PvpKeywords);

    internal static object CreateRecord(string hypothesisId, string location, string message, object? data, string? runId, string sessionId) =>
        new { id = Guid.NewGuid().ToString("N"), timestamp = LogFile.Timestamp, sessionId, runId, hypothesisId, location, message, data };

    private static bool HasAny(string line, string[] keywords) => keywords.Any(word => line.Contains(word, StringComparison.OrdinalIgnoreCase));
}
