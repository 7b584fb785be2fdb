using Ironwake.Data.Models;
using Ironwake.Data.Static;
using Ironwake.Engine;

namespace Ironwake.Data;

/// <summary>The running program's saved game, and its file.</summary>
internal sealed class SavedGame
{
    /// <param name="saveSuffix">Tells apart the saved games of several players who share the folder.</param>
    public SavedGame(GameHost host, string? saveSuffix)
    {
        Serializer = new Serializer(host.Folder, host.TimeProvider, saveSuffix);
        WasMissing = !Serializer.DoesSaveGameExist();
        if (WasMissing)
            Log.Information("[DataProvider] No local save found - this is a first run on this device");
        GameModel? saved = WasMissing ? null : Serializer.LoadGame();
        WasLost = saved is null && !WasMissing;
        Game = saved ?? StaticData.InitialGameModel;
        Game.HasSyncdShop = true;
        LockedInfo = new LockedInformation(Game);
    }

    public Serializer Serializer { get; }

    /// <summary>The same object until the program ends; what restores or resets a game changes it in place.</summary>
    public GameModel Game { get; }

    public LockedInformation LockedInfo { get; }

    public bool WasMissing { get; }

    /// <summary>Whether the file and its backup were damaged.</summary>
    public bool WasLost { get; }

    /// <summary>Writes the game, or throws and leaves the file as it was.</summary>
    public void Write()
    {
        UnlockLootOfCompletedLevels();
        LoadoutPresetService.SyncActiveSlotPreset(Game);
        Serializer.SaveGame(Game);
    }

    /// <remarks>The last level's loot is left to the screen that hands it out.</remarks>
    private void UnlockLootOfCompletedLevels()
    {
        try
        {
            for (int level = 1; level < Game.NumOfLevelsCompleted; level++)
            {
                foreach (ILootItem item in StaticData.GetLevelLoot(level).Items)
                    item.UnlockItem(Game);
            }
        }
        catch (Exception exception)
        {
            // Screens watch the new items, and a fault in one of them must not cost the player a save.
            Log.Error($"[SaveGame] loot re-grant loop threw {exception.GetType().Name}: {exception.Message}");
        }
    }
}
