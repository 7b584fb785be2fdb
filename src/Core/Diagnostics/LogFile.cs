using System.Text.Encodings.Web;
using System.Text.Json;
using Ironwake.Engine;
using Ironwake.Engine.Storage;

namespace Ironwake.Diagnostics;

/// <summary>A developers' log in the data folder. When it is full it becomes "NAME.old", so two files are all it ever takes.</summary>
/// <param name="folder">The running game's if left out.</param>
public sealed class LogFile(string fileName, PersistentFolder? folder = null)
{
    public const int MaxSizeInBytes = 1 << 20;

    private static readonly JsonSerializerOptions Compact = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    private readonly Lock _lock = new();

    /// <summary>Milliseconds since 1970, as every record is dated.</summary>
    public static long Timestamp => GameHost.Current.TimeProvider.GetUtcNow().ToUnixTimeMilliseconds();

    public string Path => (folder ?? GameHost.Current.Folder).PathOf(fileName);

    /// <summary>From any thread.</summary>
    public void Append(string text)
    {
        lock (_lock)
        {
            if (new FileInfo(Path) is { Exists: true, Length: >= MaxSizeInBytes } full)
                full.MoveTo(Path + ".old", overwrite: true);
            File.AppendAllText(Path, text);
        }
    }

    /// <summary>Writes one line of JSON, and gives back what went wrong: diagnostics never disturb the game.</summary>
    public Exception? TryAppendRecord(Func<object> createRecord)
    {
        try
        {
            Append(JsonSerializer.Serialize(createRecord(), Compact) + "\n");
            return null;
        }
        catch (Exception exception)
        {
            return exception;
        }
    }

    /// <summary>No lines if the file is missing or can't be read.</summary>
    public string[] TryReadAllLines()
    {
        try
        {
            return File.ReadAllLines(Path);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            return [];
        }
    }

    public void Delete()
    {
        lock (_lock)
        {
            File.Delete(Path);
            File.Delete(Path + ".old");
        }
    }
}
