using System.Runtime.CompilerServices;
using Ironwake.Achievements;
using Ironwake.Data.Models;
using Ironwake.Data.Settings;
using Ironwake.Data.Static;
using Ironwake.Engine;

namespace Ironwake.Data;

/// <summary>
/// Holds the one saved game of the running program. Whoever changes <see cref="GameModel"/> calls
/// <see cref="SaveGame"/> afterwards.
/// </summary>
public static partial class DataProvider
{
    private const float SecondsUntilNextTry = 10;

    /// <summary>Raised each time that the saved game can't be written.</summary>
    public static event Action? SaveFailed;

    private static Serializer Serializer { get => Started(field); set; }

    /// <summary>The same object until the program ends; what restores or resets a game changes it in place.</summary>
    public static GameModel GameModel { get => Started(field); private set; }

    public static SettingsManager SettingsManager { get => Started(field); private set; }

    public static LockedInformation LockedInfo { get => Started(field); private set; }

    /// <summary>False where a battle runs without a player, as in the scenes that show one thing.</summary>
    public static bool IsGameLoaded { get; private set; }

    /// <summary>Whether this player had no saved game here when the program started, until the cloud was asked for one.</summary>
    public static bool IsFirstRunNoLocalSave { get; private set; }

    /// <summary>Whether the saved game and its backup were damaged, so that a new game has begun. The next save keeps both files.</summary>
    public static bool HasLostSavedGame { get; private set; }

    /// <summary>
    /// Loads the saved game from the running host's folder, or begins a new one. The program calls this once, when the
    /// host runs; a test calls it whenever it wants to start the game anew.
    /// </summary>
    /// <param name="saveSuffix">Tells apart the saved games of several players who share the folder.</param>
    public static void Initialise(string? saveSuffix = null)
    {
        StaticData.Initialise();
        GameHost host = GameHost.Current;
        Serializer = new Serializer(host.Folder, host.TimeProvider, saveSuffix);
        AchievementService.Reset();
        IsFirstRunNoLocalSave = !Serializer.DoesSaveGameExist();
        if (IsFirstRunNoLocalSave)
            Log.Information("[DataProvider] No local save found - this is a first run on this device");
        GameModel? saved = IsFirstRunNoLocalSave ? null : Serializer.LoadGame();
        HasLostSavedGame = saved is null && !IsFirstRunNoLocalSave;
        GameModel = saved ?? StaticData.InitialGameModel;
        GameModel.Shares?.SettleIn($"{Environment.MachineName} {host.Folder.Path} {saveSuffix}", GameModel);
        IsGameLoaded = true;
        GameModel.HasSyncdShop = true;
        SettingsManager = new SettingsManager(GameModel.Settings, SaveGame);
        LockedInfo = new LockedInformation(GameModel);
        _triedFreshResetCloudRecovery = false;
        ResetUploads();
        ResetConfiguration();
        ResetPurchases();
        Log.Information($"[CloudTrace:Boot] DataProvider initialized. IsFirstRunNoLocalSave={IsFirstRunNoLocalSave}, "
            + $"localLevels={GameModel.NumOfLevelsCompleted}, localSideQuests={GameModel.NumOfSideQuestsCompleted}, "
            + $"localExos={GameModel.PurchasedExos.Count}, localCoins={GameModel.Coins}, localCredits={GameModel.Credits}, "
            + $"localLastSaveTs={GameModel.LastSaveTimestamp}, looksFreshReset={LooksLikeFreshResetLocalSave(GameModel)}");
    }

    /// <summary>
    /// Writes the game to its file, and starts its upload. A disk that refuses doesn't stop the game: <see cref="SaveFailed"/>
    /// is raised, and the game tries again by itself.
    /// </summary>
    public static void SaveGame() => TrySaveGame();

    /// <summary>Like <see cref="SaveGame"/>, for a caller that reports the outcome.</summary>
    public static bool TrySaveGame()
    {
        Log.Information($"[CloudTrace:SaveGame] call #{++_trace.SaveGameCalls} {DescribeProgress()} "
            + $"lastTs={GameModel.LastSaveTimestamp} dirty={_cloudSaveDirty} suppress={_suppressCloudSave}");
        if (IsBootCloudRecoveryPending)
        {
            _cloudSaveDirty = true;
            Log.Information($"[CloudTrace:SaveGame] DEFERRED call #{_trace.SaveGameCalls}: boot cloud recovery pending");
            return true;
        }

        try
        {
            WriteGame();
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Error($"[SaveGame] The game could not be written: {exception.Message}");
            RequestSaveGameDebounced(SecondsUntilNextTry);
            SaveFailed?.Invoke();
            return false;
        }

        _activeCloudSave = BackgroundCloudSaveAsync();
        return true;
    }

    /// <summary>Deletes the saved game, so that the next start begins a new one. The running game goes on.</summary>
    public static void Reset() => Serializer.DeleteSavedGame();

    /// <summary>What the next start would find.</summary>
    internal static GameModel? ReadSavedGame() => Serializer.LoadGame();

    private static void WriteGame()
    {
        UnlockLootOfCompletedLevels();
        LoadoutPresetService.SyncActiveSlotPreset(GameModel);
        Serializer.SaveGame(GameModel);
    }

    /// <remarks>The last level's loot is left to the screen that hands it out.</remarks>
    private static void UnlockLootOfCompletedLevels()
    {
        try
        {
            for (int level = 1; level < GameModel.NumOfLevelsCompleted; level++)
            {
                foreach (ILootItem item in StaticData.GetLevelLoot(level).Items)
                    item.UnlockItem(GameModel);
            }
        }
        catch (Exception exception)
        {
            // Screens watch the new items, and a fault in one of them must not cost the player a save.
            Log.Error($"[SaveGame] loot re-grant loop threw {exception.GetType().Name}: {exception.Message}");
        }
    }

    private static T Started<T>(T? value, [CallerMemberName] string name = "") where T : class =>
        value ?? throw new InvalidOperationException(
            $"DataProvider.{name} is read before the saved game is loaded. Call DataProvider.Initialise first.");
}
