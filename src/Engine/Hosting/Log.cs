using System.Diagnostics;

namespace Ironwake.Engine;

/// <summary>How grave a log line is.</summary>
public enum LogLevel
{
    Information,
    Warning,
    Error,
}

/// <summary>One line of the log, as a listener gets it.</summary>
/// <param name="Exception">The exception behind the line, if there was one.</param>
public readonly record struct LogLine(LogLevel Level, string Text, Exception? Exception);

/// <summary>
/// The engine's log. Lines may come from any thread; a listener that isn't safe for that queues them.
/// </summary>
public static class Log
{
    /// <summary>Raised for every line, on the thread that wrote it.</summary>
    public static event Action<LogLine>? Written;

    public static void Information(string text) => Write(new LogLine(LogLevel.Information, text, null));

    public static void Warning(string text) => Write(new LogLine(LogLevel.Warning, text, null));

    public static void Error(string text) => Write(new LogLine(LogLevel.Error, text, null));

    /// <summary>Logs an exception that was caught so that only its own callback stops.</summary>
    public static void Exception(Exception exception, string where) =>
        Write(new LogLine(LogLevel.Error, $"{where}: {exception}", exception));

    private static void Write(LogLine line)
    {
        Action<LogLine>? listeners = Written;
        if (listeners is null)
        {
            Debug.WriteLine(line.Text);
            return;
        }

        listeners(line);
    }
}
