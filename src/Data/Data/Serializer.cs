using Ironwake.Engine.Storage;

namespace Ironwake.Data;

/// <summary>
/// Keeps the saved game in a file. Whatever happens to the file, there is a game to go on with: the last one, the one
/// before it, or a new one, and whatever the next save would take from the player is kept under a dated name.
/// </summary>
public sealed partial class Serializer
{
    private const string FileName = "GameModel";
    private const string FileEnding = ".iwms";
    private const string LockEnding = ".lock";

    private readonly TimeProvider _time;
    private readonly string _path;
    private readonly string _backupPath;

    /// <summary>Where trial versions of the game saved. Read if there is no other file, never written.</summary>
    private readonly string[] _fallbackPaths;

    /// <param name="saveSuffix">Becomes part of the file's name, so that several players can share a folder.</param>
    public Serializer(PersistentFolder folder, TimeProvider time, string? saveSuffix = null)
    {
        _time = time;
        string ending = CreateEnding(saveSuffix);
        _path = folder.PathOf(FileName + ending);
        _backupPath = _path + SafeFile.BackupEnding;
        _fallbackPaths = [folder.PathOf("GameModelBeta" + ending), folder.PathOf("GameModelExperimental" + ending)];
        SettleInterruptedWrite();
    }

    /// <summary>
    /// Claims a saved game for this program, until the result is disposed or the program ends in any way. Gives nothing
    /// if another program has claimed it.
    /// </summary>
    public static IDisposable? TryLock(PersistentFolder folder, string? saveSuffix = null)
    {
        // The file stays: if it were deleted, two programs could each hold one of that name.
        string path = folder.PathOf(FileName + CreateEnding(saveSuffix) + LockEnding);
        try
        {
            return new FileStream(path, FileMode.OpenOrCreate, FileAccess.Read, FileShare.None);
        }
        catch (IOException) when (File.Exists(path))
        {
            return null;
        }
    }

    /// <summary>A backup alone doesn't count: it stays when the player starts afresh.</summary>
    public bool DoesSaveGameExist() => File.Exists(_path) || _fallbackPaths.Any(File.Exists);

    public void DeleteSavedGame()
    {
        File.Delete(_path);
        foreach (string path in _fallbackPaths)
            File.Delete(path);
    }

    private static string CreateEnding(string? suffix) => string.IsNullOrWhiteSpace(suffix)
        ? FileEnding
        : "_" + string.Concat(suffix.Trim().Select(letter => char.IsLetterOrDigit(letter) ? letter : '_')) + FileEnding;
}
