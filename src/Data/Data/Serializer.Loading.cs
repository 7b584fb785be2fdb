using Ironwake.Data.Models;
using Ironwake.Data.Saving;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Storage;

namespace Ironwake.Data;

public sealed partial class Serializer
{
    private const long LargestFile = 50 * 1024 * 1024;
    private const int TimeForOthersInMs = 200;

    /// <summary>Files that hold more than could be read, each with the reason. The next save keeps them.</summary>
    private readonly Dictionary<string, string> _filesToKeep = [];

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

        string backupPath = path + SafeFile.BackupEnding;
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
            GameModel game = SavedGameFormat.Read(ReadPatiently(path));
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

    /// <summary>Another program, such as a virus scanner, may hold the file for a moment.</summary>
    private static byte[] ReadPatiently(string path)
    {
        try
        {
            return File.ReadAllBytes(path);
        }
        catch (IOException)
        {
            Thread.Sleep(TimeForOthersInMs);
            return File.ReadAllBytes(path);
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
}
