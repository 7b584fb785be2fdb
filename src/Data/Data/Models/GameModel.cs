using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;

namespace Ironwake.Data.Models;

/// <summary>The saved game: everything that lasts of a player's time with the game.</summary>
public sealed partial class GameModel : ISavedModel
{
    public const int UNSET_SELECTED_LEVEL = -1;

    /// <summary>The most coins or credits that a player can have.</summary>
    public const long MaxBalance = 1_000_000_000;

    public const long MaxDestructionScore = 1_000_000_000_000_000;
    public const float MaxBattleWinScore = 1_000_000;
    public const int MaxBounty = 100_000_000;

    public const string DefaultPlayerName = "Charlie";

    private const int VersionOfUnversionedSaves = 4;

    private bool _hasAttemptedTutorial;

    public GameModel(
        Loadout playerLoadout,
        IEnumerable<HullKey> unlockedHulls,
        IEnumerable<BuildingKey> unlockedBuildings,
        IEnumerable<UnitKey> unlockedUnits)
    {
        PlayerLoadout = playerLoadout;
        _unlockedHulls = [.. unlockedHulls];
        _unlockedBuildings = [.. unlockedBuildings];
        _unlockedUnits = [.. unlockedUnits];
    }

    public string PlayerName { get; set; } = DefaultPlayerName;

    public long Credits { get; set; }

    public long Coins { get; set; } = 50;

    /// <summary>What all battles destroyed.</summary>
    public long LifetimeDestructionScore { get; set; }

    /// <summary>The most that one battle destroyed.</summary>
    public long BestDestructionScore { get; set; }

    /// <summary>Whoever has destroyed something needs no tutorial.</summary>
    public bool HasAttemptedTutorial
    {
        get => _hasAttemptedTutorial || LifetimeDestructionScore > 0;
        set => _hasAttemptedTutorial = value;
    }

    public SettingsModel Settings { get; set; } = new();

    public HotkeysModel Hotkeys { get; private set; } = new();

    public string? LastSeenNewsId { get; set; }

    /// <summary>Set by every save.</summary>
    public int SaveVersion { get; set; }

    /// <summary>When the game was last saved, in Unix seconds.</summary>
    public long LastSaveTimestamp { get; set; }

    /// <summary>How many times the game was saved.</summary>
    public long SaveSequence { get; set; }

    public void UpdateSaveTimestamp(DateTimeOffset now)
    {
        LastSaveTimestamp = now.ToUnixTimeSeconds();
        SaveSequence++;
    }

    /// <summary>
    /// Leaves what versions before 6 stored in another way as a new player has it: keys, quick loadouts, achievements,
    /// unpaid purchases, news of unlocked items and the Gauntlet run. Levels that don't exist go.
    /// </summary>
    public void ForgetIncompatibleParts()
    {
        Hotkeys = new HotkeysModel();
        GauntletRun = null;
        ID_Bodykit_AIbot = -1;
        ActiveQuickLoadoutSlot = 0;
        _quickLoadoutPresets = CreatePresets([]);
        _completedLevels.RemoveAll(level => level.LevelNum is < 1 or > StaticData.NUM_OF_LEVELS);
        _completedSideQuests.RemoveAll(quest => quest.LevelNum is < 0 or >= StaticData.NUM_OF_SIDEQUESTS);
        UnlockedAchievements.Clear();
        ClearOutstandingTransactions();
        ClearNewItems();
    }

    public void OnLoaded()
    {
        if (string.IsNullOrEmpty(PlayerName))
            PlayerName = DefaultPlayerName;
        QueueName ??= DefaultQueueName;
        Settings ??= new SettingsModel();
        Hotkeys ??= new HotkeysModel();
        if (SaveVersion == 0)
            SaveVersion = VersionOfUnversionedSaves;

        MendNumbers();
        MendProgress();
        MendUnlocks();
        MendPurchases();
        MendLoadouts();
    }

    // Two purchases at once could once overdraw an account; nobody loses a game over that.
    private void MendNumbers()
    {
        Coins = Math.Clamp(Coins, 0, MaxBalance);
        Credits = Math.Clamp(Credits, 0, MaxBalance);
        LifetimeDestructionScore = Math.Clamp(LifetimeDestructionScore, 0, MaxDestructionScore);
        BattleWinScore = Math.Clamp(BattleWinScore, 0, MaxBattleWinScore);
        Bounty = Math.Clamp(Bounty, 0, MaxBounty);
        SaveSequence = Math.Max(0, SaveSequence);
    }
}
