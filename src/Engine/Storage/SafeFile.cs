namespace Ironwake.Engine.Storage;

/// <summary>Writes files so that a crash at any moment leaves the old or the new one whole.</summary>
public static class SafeFile
{
    public const string TemporaryEnding = ".tmp";
    public const string BackupEnding = ".bak";

    /// <summary>
    /// Writes beside the file first, then swaps. With <paramref name="keepBackup"/> the file that was there stays
    /// under the same name with the ending ".bak".
    /// </summary>
    public static void Write(string path, ReadOnlySpan<byte> content, bool keepBackup = false)
    {
        string temporary = path + TemporaryEnding;
        using (FileStream stream = new(temporary, FileMode.Create, FileAccess.Write, FileShare.None))
        {
            stream.Write(content);
            stream.Flush(flushToDisk: true);
        }

        if (keepBackup && File.Exists(path))
            File.Replace(temporary, path, path + BackupEnding, ignoreMetadataErrors: true);
        else
            File.Move(temporary, path, overwrite: true);
    }
}
