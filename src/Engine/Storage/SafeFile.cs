namespace Ironwake.Engine.Storage;

/// <summary>Writes files so that a crash at any moment leaves the old or the new one whole.</summary>
public static class SafeFile
{
    public const string TemporaryEnding = ".tmp";

    private const int PatienceInMs = 300;
    private const int PauseInMs = 20;

    /// <summary>Writes beside the file first, then swaps.</summary>
    /// <param name="isPrivate">Whether only the user may read it.</param>
    public static void Write(string path, byte[] content, bool isPrivate = false) => Patiently(() =>
    {
        string temporary = path + TemporaryEnding;
        FileStreamOptions options = new() { Mode = FileMode.Create, Access = FileAccess.Write };
        if (isPrivate && !OperatingSystem.IsWindows())
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        using (FileStream stream = new(temporary, options))
        {
            stream.Write(content);
            stream.Flush(flushToDisk: true);
        }

        File.Move(temporary, path, overwrite: true);
    });

    /// <summary>
    /// Does something with files, again and again for a moment if it fails: another program, such as a virus scanner, may
    /// be holding one. The last failure is thrown.
    /// </summary>
    public static void Patiently(Action work)
    {
        long end = Environment.TickCount64 + PatienceInMs;
        while (true)
        {
            try
            {
                work();
                return;
            }
            catch (Exception exception) when (exception is IOException or UnauthorizedAccessException && Environment.TickCount64 < end)
            {
                Thread.Sleep(PauseInMs);
            }
        }
    }
}
