using Ironwake.Engine.Storage;

namespace Ironwake.Data;

/// <summary>
/// Keeps the saved game in a file. Whatever happens to the file, there is a game to go on with: the last one, the one
/// before it, or a new one, and then what couldn't be read is kept under a dated name.
/// </summary>
public sealed partial class Serializer
{
    private const string FileEnding = ".iwms";

    private readonly TimeProvider _time;
    private readonly string _path;
    private readonly string _backupPath;

    /// <summary>Where trial versions of the game saved. Read if there is no other file, never written.</summary>
    private readonly string[] _fallbackPaths;

    /// <param name="saveSuffix">Becomes part of the file's name, so that several players can share a folder.</param>
    public Serializer(PersistentFolder folder, TimeProvider time, string? saveSuffix = null)
    {
        _time = time;
        string ending = CreateSuffix(saveSuffix) + FileEnding;
        _path = folder.PathOf("GameModel" + ending);
        _backupPath = _path + SafeFile.BackupEnding;
        _fallbackPaths = [folder.PathOf("GameModelBeta" + ending), folder.PathOf("GameModelExperimental" + ending)];
        SettleInterruptedWrite();
    }

    /// <summary>A backup alone doesn't count: it stays when the player starts afresh.</summary>
    public bool DoesSaveGameExist() => File.Exists(_path) || _fallbackPaths.Any(File.Exists);

    public void DeleteSavedGame()
    {
        File.Delete(_path);
        foreach (string path in _fallbackPaths)
            File.Delete(path);
    }

    private static string CreateSuffix(string? wanted) => string.IsNullOrWhiteSpace(wanted)
        ? ""
        : "_" + string.Concat(wanted.Trim().Select(letter => char.IsLetterOrDigit(letter) ? letter : '_'));
}
