using Ironwake.Diagnostics;
using Ironwake.Engine;
using Ironwake.Engine.Storage;

namespace Ironwake.Desktop;

/// <summary>Keeps the errors of all runs in one file of the data folder, for players whose terminal nobody sees.</summary>
internal static class ErrorLog
{
    private const string FileName = "errors.log";

    /// <summary>Gives the file's path.</summary>
    public static string Start(PersistentFolder folder)
    {
        LogFile file = new(FileName, folder);
        Log.Written += line => Write(file, line);
        return file.Path;
    }

    private static void Write(LogFile file, LogLine line)
    {
        if (line.Level != LogLevel.Error)
            return;

        try
        {
            file.Append($"{DateTime.Now:yyyy-MM-dd HH:mm:ss} {line.Text}{Environment.NewLine}");
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            // The disk is full, or another copy is writing. The terminal has the line.
        }
    }
}
