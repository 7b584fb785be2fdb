/*
 * Reads the device log and the battle log and puts a digest on the panel. ShowStartupTraceLog
 * shows the tail of the device log and the time it spans. ShowRelevantLogs picks the first source
 * that has any lines, condenses it, then writes it to a file and the clipboard and shows a
 * preview. Failures to read or write end as messages on the panel.
 */
using System.Text.RegularExpressions;
using Ironwake.Diagnostics;
using Ironwake.Engine;
using static System.FormattableString;

namespace Ironwake.Utils.Debugging;

// The commands that read the logs.
public sealed partial class AdminPanel
{
    private const int NumOfTailLines = 80;
    private const int MaxLinesRead = 600;
    private const int MaxLinesClassified = 180;
    private const int MaxLinesExported = 60;
    private const int NumOfPreviewLines = 3;

    public static string RelevantLogExportPath => GameHost.Current.Folder.PathOf("admin_relevant_logs.txt");

    public static string PvpDiagExportPath => GameHost.Current.Folder.PathOf(DeviceDebugLog.PvpDiagnosticsFileName);

    public void ShowStartupTraceLog()
    {
        string path = DeviceDebugLog.LogFilePath;
        string[] lines = DeviceDebugLog.File.TryReadAllLines();
        if (lines.Length == 0)
        {
            // An empty array can mean a missing file or an empty one, so the file is looked for to
            // tell them apart.
            ShowMessage(File.Exists(path) ? "Startup trace is empty." : $"Startup trace not found.\nExpected: {path}", isError: true);
            return;
        }

        // A line without a readable timestamp yields 0 and is filtered out, so the span runs
        // between the first and last stamped lines. Stamps of 1000 and 6500 milliseconds give
        // 5.5s.
        long[] times = [.. lines.Select(line => long.TryParse(Timestamp().Match(line).Groups[1].Value, out long time) ? time : 0).Where(time => time > 0)];
        string span = times.Length == 0 ? "" : Invariant($" Approx span: {TimeSpan.FromMilliseconds(times[^1] - times[0]).TotalSeconds:F1}s");
        ShowMessage($"Startup trace ({lines.Length} lines).{span}\nFile: {path}\n\n{string.Join('\n', lines.TakeLast(NumOfTailLines))}");
    }

    /// <summary>Condenses the most useful log there is, errors first, into a file and the clipboard.</summary>
    public void ShowRelevantLogs()
    {
        // Read once and used for two candidates below. Their order is the preference: PvP lines of
        // the device log, then the battle log, then the whole device log. If all are empty,
        // FirstOrDefault gives a default tuple, whose source is null.
        string[] deviceLines = DeviceDebugLog.File.TryReadAllLines();
        (LogFile? source, string[] lines, bool isFiltered) = new (LogFile, string[] Lines, bool)[]
        {
            (DeviceDebugLog.File, [.. deviceLines.Where(DeviceDebugLog.IsPvpLogLine)], true),
            (BattleLog, BattleLog.TryReadAllLines(), false),
            (DeviceDebugLog.File, deviceLines, false),
        }.FirstOrDefault(candidate => candidate.Lines.Length > 0);

        string stageNote = $"\nLastStage: {DeviceDebugLog.LastStage}";
        if (source is null)
        {
            ShowMessage($"No logs found to export.{stageNote}", isError: true);
            return;
        }

        // Can be empty even though the source has lines, when they hold nothing but white space.
        // The file is then written empty and the clipboard is left as it was.
        string[] condensed = Condense(lines);
        string text = string.Join('\n', condensed);
        // Holds the path, or the words "write failed". The clipboard is filled in either case.
        string target = TryWrite(isFiltered ? PvpDiagExportPath : RelevantLogExportPath, text);
        if (text.Length > 0)
            GameHost.Current.Window.ClipboardText = text;

        ShowMessage(
            $"Relevant logs ({condensed.Length} lines){(isFiltered ? " (PVP filtered)" : "")} from {source.Path} -> {target}"
            + $" | Clipboard: {(text.Length > 0 ? "copied" : "not available")}{(DeviceDebugLog.LastStage.Length > 0 ? stageNote : "")}"
            + $"\nPreview: {(text.Length > 0 ? string.Join(" | ", condensed.Take(NumOfPreviewLines)) : "No condensed lines")}");
    }

    /// <summary>
    /// Takes the last 600 lines, newest first, drops blank ones, and sorts the first 180 by
    /// severity. The sort is stable, so lines of one level stay newest first. If 70 of the 180 are
    /// errors, the 60 newest errors are kept and no warnings. Sorting before the limit of 180 would
    /// let old errors push out recent lines.
    /// </summary>
    private static string[] Condense(string[] lines) =>
    [
        .. lines.TakeLast(MaxLinesRead).Reverse()
            .Select(line => WhiteSpace().Replace(line, " ").Trim())
            .Where(line => line.Length > 0)
            .Take(MaxLinesClassified)
            .OrderByDescending(FindLevel)
            .Take(MaxLinesExported),
    ];

    /// <summary>
    /// Errors are tested first, so a line with both "warning" and "error" counts as an error. The
    /// match is on any part of the text, so "0 errors" counts too.
    /// </summary>
    private static LogLevel FindLevel(string line)
    {
        bool Has(string word) => line.Contains(word, StringComparison.OrdinalIgnoreCase);
        return Has("exception") || Has("error") ? LogLevel.Error : Has("warn") ? LogLevel.Warning : LogLevel.Information;
    }

    /// <summary>Tells where the text went. Not to the temporary folder: others can read that, and lay links in it.</summary>
    private static string TryWrite(string path, string text)
    {
        try
        {
            File.WriteAllText(path, text);
            return path;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            return "write failed";
        }
    }

    [GeneratedRegex("\"timestamp\":([0-9]+)")]
    private static partial Regex Timestamp();

    [GeneratedRegex(@"\s+")]
    private static partial Regex WhiteSpace();
}
