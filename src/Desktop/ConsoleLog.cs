using Ironwake.Engine;

namespace Ironwake.Desktop;

/// <summary>Writes log lines with their level to standard error.</summary>
internal static class ConsoleLog
{
    /// <summary>Warnings and errors are always shown.</summary>
    public static bool ShowsInformation { get; set; } = true;

    public static void Start() => Log.Written += Write;

    private static void Write(LogLine line)
    {
        if (!ShowsInformation && line.Level == LogLevel.Information)
            return;

        try
        {
            Console.Error.WriteLine($"{line.Level}: {line.Text}");
        }
        catch (IOException)
        {
            // The terminal has been closed, or the disk is full. The game goes on.
        }
    }
}
