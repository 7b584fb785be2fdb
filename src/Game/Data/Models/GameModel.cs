using Ironwake.Data.Models.PrefabKeys;

namespace Ironwake.Data.Models;

/// <summary>The saved game: everything that lasts of a player's time with the game.</summary>
public sealed partial class GameModel : ISavedModel
{
    public const int UNSET_SELECTED_LEVEL = -1;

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

    public string PlayerName { get; set; } = "Charlie";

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
    public long LastSaveTimestamp { get; private set; }

    /// <summary>How many times the game was saved.</summary>
    public long SaveSequence { get; private set; }

    public void UpdateSaveTimestamp(DateTimeOffset now)
    {
        LastSaveTimestamp = now.ToUnixTimeSeconds();
        SaveSequence++;
    }

    public void OnLoaded()
    {
        Settings ??= new SettingsModel();
        Hotkeys ??= new HotkeysModel();
        if (SaveVersion == 0)
            SaveVersion = VersionOfUnversionedSaves;

        MendProgress();
        MendUnlocks();
        MendPurchases();
        MendLoadouts();
    }
}
