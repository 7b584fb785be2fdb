using System.Globalization;
using Ironwake.Data.Models;
using Ironwake.Data.Saving;
using Ironwake.Engine;
using Ironwake.Engine.Storage;

namespace Ironwake.Data;

/// <remarks>
/// Saving doesn't wait for the disk. Once <see cref="SaveGame"/> returns, the system has the new file, and ending the
/// program can't harm it. Only a power cut could, so the backup is always a file that has reached the disk.
/// </remarks>
public sealed partial class Serializer
{
    // Why a file is kept, as its dated name says it.
    private const string Unreadable = "unreadable";
    private const string Newer = "newer";
    private const string Earlier = "earlier";

    private Task _flush = Task.CompletedTask;

    /// <summary>Writes the game, or throws and leaves the file as it was.</summary>
    public void SaveGame(GameModel game)
    {
        game.SaveVersion = SaveVersioning.CurrentSaveVersion;
        game.UpdateSaveTimestamp(_time.GetUtcNow());

        string temporary = _path + SafeFile.TemporaryEnding;
        File.WriteAllBytes(temporary, SavedGameFormat.Write(game));
        // A backup without its file is all that is left of an earlier game.
        if (!File.Exists(_path))
            _filesToKeep.TryAdd(_backupPath, Earlier);
        if (_filesToKeep.ContainsKey(_backupPath) && File.Exists(_backupPath))
            File.Move(_backupPath, GetDatedPath(_backupPath));

        if (_filesToKeep.ContainsKey(_path) && File.Exists(_path))
            Replace(temporary, keepAs: GetDatedPath(_path));
        else if (File.Exists(_path))
            Replace(temporary, keepAs: _flush.IsCompleted ? _backupPath : null);
        else
            File.Move(temporary, _path, overwrite: true);

        _filesToKeep.Clear();
        _flush = Task.Run(FlushToDisk);
    }

    /// <remarks>Windows lets a file be replaced while it is being flushed, but not moved over.</remarks>
    private void Replace(string temporary, string? keepAs)
    {
        try
        {
            File.Replace(temporary, _path, keepAs, ignoreMetadataErrors: true);
        }
        catch (IOException exception)
        {
            Log.Warning($"[SaveGame] File.Replace failed ({exception.Message}), falling back to Copy+Move");
            _flush.Wait();
            if (keepAs is not null && File.Exists(_path))
                File.Copy(_path, keepAs, overwrite: true);
            File.Move(temporary, _path, overwrite: true);
        }
    }

    private void FlushToDisk()
    {
        try
        {
            const FileShare Everybody = FileShare.ReadWrite | FileShare.Delete;
            using FileStream file = new(_path, FileMode.Open, FileAccess.ReadWrite, Everybody);
            file.Flush(flushToDisk: true);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Information($"{_path} reaches the disk when the system sees fit: {exception.Message}");
        }
    }

    private string GetDatedPath(string path)
    {
        string date = _time.GetUtcNow().ToString("yyyyMMdd-HHmmss", CultureInfo.InvariantCulture);
        string name = $"{path}.{_filesToKeep[path]}-{date}";
        string dated = name;
        for (int i = 2; File.Exists(dated); i++)
            dated = $"{name}-{i}";
        Log.Warning($"A saved game that would be lost is kept as {dated}.");
        return dated;
    }

    /// <summary>The first save of all may have ended before its file got its name.</summary>
    private void SettleInterruptedWrite()
    {
        string temporary = _path + SafeFile.TemporaryEnding;
        try
        {
            if (!File.Exists(_path) && TryLoad(temporary) is not null)
                File.Move(temporary, _path);
            else
                File.Delete(temporary);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Exception(exception, $"{temporary} stays");
        }

        _filesToKeep.Clear();
    }
}
