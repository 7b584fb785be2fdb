using System.Globalization;
using Ironwake.Data.Models;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Settings;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Storage;

namespace Ironwake.Data;

/// <summary>
/// Keeps the saved game in a file. Whatever happens to the file, there is a game to go on with: the last one, the one
/// before it, or a new one, and whatever the next save would take from the player is kept under a dated name.
/// </summary>
/// <remarks>
/// Saving doesn't wait for the disk. Once <see cref="SaveGame"/> returns, the system has the new file, and ending the
/// program can't harm it. Only a power cut could, so the backup is always a file that has reached the disk.
/// </remarks>
public sealed partial class Serializer
{
    private const string FileName = "GameModel";
    private const string FileEnding = ".iwms";
    private const string LockEnding = ".lock";

    private const long LargestFile = 50 * 1024 * 1024;

    private const int LastSideQuestOfOldCampaign = 8;

    private const string BackupEnding = ".bak";

    // Why a file is kept, as its dated name says it.
    private const string Unreadable = "unreadable";
    private const string Newer = "newer";
    private const string Earlier = "earlier";

    private readonly TimeProvider _time;
    private readonly string _path;
    private readonly string _backupPath;

    /// <summary>Where trial versions of the game saved. Read if there is no other file, never written.</summary>
    private readonly string[] _fallbackPaths;

    /// <summary>Files that hold more than could be read, each with the reason. The next save keeps them.</summary>
    private readonly Dictionary<string, string> _filesToKeep = [];

    private Task _flush = Task.CompletedTask;
    private bool _hasFailed;

    /// <param name="saveSuffix">Becomes part of the file's name, so that several players can share a folder.</param>
    public Serializer(PersistentFolder folder, TimeProvider time, string? saveSuffix = null)
    {
        _time = time;
        string ending = CreateEnding(saveSuffix);
        _path = folder.PathOf(FileName + ending);
        _backupPath = _path + BackupEnding;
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
            return Claim(path);
        }
        catch (IOException) when (File.Exists(path))
        {
            return null;
        }
    }

    /// <remarks>A network disk locks only what is open for writing, which a file that another user has left may not allow.</remarks>
    private static FileStream Claim(string path)
    {
        try
        {
            return new FileStream(path, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        }
        catch (UnauthorizedAccessException)
        {
            return new FileStream(path, FileMode.OpenOrCreate, FileAccess.Read, FileShare.None);
        }
    }

    /// <summary>Whether any saved game lies in a folder, under whatever name.</summary>
    public static bool HasSavedGames(string path) => Directory.Exists(path) && Directory.EnumerateFiles(path, $"{FileName}*{FileEnding}").Any();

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

    /// <summary>The saved game, brought up to date, or nothing if none can be used. Changes no file.</summary>
    public GameModel? LoadGame()
    {
        string path = File.Exists(_path)
            ? _path
            : _fallbackPaths.Where(File.Exists).MaxBy(File.GetLastWriteTimeUtc) ?? _path;
        if (path != _path)
            Log.Information($"No save at preferred path, falling back to existing save: {path}");
        if (TryLoad(path) is { } game)
            return game;

        string backupPath = path + BackupEnding;
        if (TryLoad(backupPath) is not { } backup)
            return null;
        Log.Warning("[SaveFallback] Primary save corrupt, restored from backup");
        return backup;
    }

    private GameModel? TryLoad(string path)
    {
        if (!File.Exists(path))
            return null;

        try
        {
            if (new FileInfo(path).Length > LargestFile)
                throw new InvalidDataException("It is too large.");
            byte[] file = [];
            SafeFile.Patiently(() => file = File.ReadAllBytes(path));
            GameModel game = SavedGameFormat.Read(file);
            if (game.SaveVersion > SaveVersioning.CurrentSaveVersion)
                _filesToKeep[path] = Newer;
            return BringUpToDate(game);
        }
        catch (Exception exception)
        {
            // A damaged file can make any of the game's rules fail, in any way.
            Log.Exception(exception, $"The saved game {path} can't be used");
            _filesToKeep[path] = Unreadable;
            return null;
        }
    }

    private static GameModel BringUpToDate(GameModel game)
    {
        if (game.NumOfLevelsCompleted + game.NumOfSideQuestsCompleted > StaticData.MaxTotalCompletedLevelsAndSideQuests)
            throw new InvalidDataException("It has more completed levels than there are.");

        int version = game.SaveVersion;
        if (!SaveVersioning.IsModern(version))
            MakeCompatible(game);
        if (SaveMigrations.ApplyMigrations(game, version))
            Log.Information($"The saved game of version {version} is brought up to date.");

        game.PlayerLoadout.ValidateSelectedBuildables();
        game.PlayerLoadout.ValidateCosmetics();
        game.GauntletRun?.Validate();
        foreach (int variant in game.PlayerLoadout.SelectedVariants.Except(game.PurchasedVariants).ToList())
        {
            game.AddVariant(variant);
            Log.Information($"RECOVERY: Restored missing purchased variant {variant} (found in SelectedVariants)");
        }

        return game;
    }

    /// <summary>Saved games from before version 6 didn't list all that the player owned or had won.</summary>
    private static void MakeCompatible(GameModel game)
    {
        Log.Information("MakeCompatible - Migrating legacy save to current format");
        game.ForgetIncompatibleParts();
        SaveMigrations.ReplaceOutdatedKeys(game);
        game.ReviseHulls(hull => StaticData.HullKeys.FindNamed(hull.PrefabName));

        Loadout loadout = game.PlayerLoadout;
        loadout.CurrentHeckles.ForEach(game.AddHeckle);
        loadout.SelectedVariants.ForEach(game.AddVariant);
        game.AddExo(StaticData.GetCaptainIdFromExoKey(loadout.CurrentCaptain));
        if (loadout.SelectedBodykit >= 0)
            game.AddBodykit(loadout.SelectedBodykit);
        if (game.NumOfLevelsCompleted > 0)
            game.HasAttemptedTutorial = true;

        // Whoever owns a side quest's reward has won it.
        for (int sideQuest = 0; sideQuest <= LastSideQuestOfOldCampaign; sideQuest++)
        {
            if (!game.IsSideQuestCompleted(sideQuest)
                && StaticData.GetSideQuestLoot(sideQuest).Items.All(item => item.IsUnlocked(game)))
            {
                game.AddCompletedSideQuest(new CompletedLevel(sideQuest, Difficulty.Hard));
            }
        }
    }

    /// <summary>Writes the game, or throws and leaves the file as it was.</summary>
    public void SaveGame(GameModel game)
    {
        game.SaveVersion = SaveVersioning.CurrentSaveVersion;
        game.UpdateSaveTimestamp(_time.GetUtcNow());
        byte[] file = SavedGameFormat.Write(game);

        // A disk that has refused for long mustn't hold the game up at every save.
        bool isPatient = !_hasFailed;
        _hasFailed = true;
        if (isPatient)
            SafeFile.Patiently(() => PutInPlace(file));
        else
            PutInPlace(file);
        _hasFailed = false;

        _filesToKeep.Clear();
        _flush = Task.Run(FlushToDisk);
    }

    private void PutInPlace(byte[] file)
    {
        // Somebody may have moved the folder away, or deleted it, while the game runs.
        Directory.CreateDirectory(Path.GetDirectoryName(_path)!);
        string temporary = _path + SafeFile.TemporaryEnding;
        File.WriteAllBytes(temporary, file);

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
