using System.Collections.ObjectModel;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Units;
using Ironwake.Data.Models.Gauntlet;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Settings;
using Ironwake.Data.Static;

namespace Ironwake.Data.Models;

/// <summary>The saved game: everything that lasts of a player's time with the game.</summary>
public sealed class GameModel : ISavedModel
{
    public const int UNSET_SELECTED_LEVEL = -1;

    /// <summary>The most coins or credits that a player can have.</summary>
    public const long MaxBalance = 1_000_000_000;

    public const long MaxDestructionScore = 1_000_000_000_000_000;
    public const float MaxBattleWinScore = 1_000_000;
    public const int MaxBounty = 100_000_000;

    public const string DefaultPlayerName = "Charlie";

    private const int VersionOfUnversionedSaves = 4;

    private const string DefaultQueueName = "iw-1vs1-queue";

    private bool _hasAttemptedTutorial;

    private List<CompletedLevel> _completedLevels = [];
    private List<CompletedLevel> _completedSideQuests = [];
    private int _selectedLevel = UNSET_SELECTED_LEVEL;

    private List<HullKey> _unlockedHulls;
    private List<BuildingKey> _unlockedBuildings;
    private List<UnitKey> _unlockedUnits;

    private LoadoutPreset[] _quickLoadoutPresets = CreatePresets([]);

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

    /// <summary>Whether variants that no longer exist were paid for when an old cloud record was merged.</summary>
    public bool HasRefundOfOldRecord { get; set; }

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
        ID_Bodykit_AIbot = BodykitData.None;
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

    /// <summary>The campaign levels that were won; they are won in order.</summary>
    public IReadOnlyList<CompletedLevel> CompletedLevels => _completedLevels;

    public IReadOnlyList<CompletedLevel> CompletedSideQuests => _completedSideQuests;

    public int NumOfLevelsCompleted => _completedLevels.Count;

    public int NumOfSideQuestsCompleted => _completedSideQuests.Count;

    public int SelectedLevel
    {
        get => _selectedLevel;
        set => _selectedLevel = Math.Clamp(value, 1, StaticData.NUM_OF_LEVELS);
    }

    public int SelectedSideQuestID { get; set => field = Math.Clamp(value, 0, StaticData.NUM_OF_SIDEQUESTS - 1); }

    public BattleResult? LastBattleResult { get; set; }

    /// <summary>
    /// The mode of the <see cref="LastBattleResult"/> while that is a victory whose level and loot the player is still
    /// owed. Whoever hands them over clears it; a game that was closed in between finds it at its next start.
    /// </summary>
    public GameMode? UnhandledResultMode { get; set; }

    /// <summary>Defeats on the next campaign level since the last victory.</summary>
    public int TimesLostOnLastLevel { get; set => field = Math.Max(0, value); }

    public SkirmishModel? Skirmish { get; set; }

    public CoinBattleModel? CoinBattle { get; set; }

    public GauntletRunModel? GauntletRun { get; set; }

    /// <summary>The skin of the computer's cruiser in the coming battle, or -1.</summary>
    public int ID_Bodykit_AIbot { get; set; } = BodykitData.None;

    /// <summary>Adds a level that was won, or keeps the harder of two victories.</summary>
    public void AddCompletedLevel(CompletedLevel completedLevel)
    {
        if (completedLevel.LevelNum > _completedLevels.Count)
        {
            _completedLevels.Add(completedLevel);
            return;
        }

        int place = completedLevel.LevelNum - 1;
        _completedLevels[place] = _completedLevels[place].CompletedAgain(completedLevel.HardestDifficulty);
    }

    public void RemoveCompletedLevel(int levelNum)
    {
        int place = _completedLevels.FindIndex(level => level.LevelNum == levelNum);
        if (place >= 0)
            _completedLevels.RemoveAt(place);
    }

    /// <summary>Adds a side quest that was won, or keeps the harder of two victories.</summary>
    public void AddCompletedSideQuest(CompletedLevel completedSideQuest)
    {
        int place = _completedSideQuests.FindIndex(quest => quest.LevelNum == completedSideQuest.LevelNum);
        if (place < 0)
            _completedSideQuests.Add(completedSideQuest);
        else
            _completedSideQuests[place] =
                _completedSideQuests[place].CompletedAgain(completedSideQuest.HardestDifficulty);
    }

    public bool IsSideQuestCompleted(int sideQuestID) =>
        _completedSideQuests.Exists(quest => quest.LevelNum == sideQuestID);

    private void MendProgress()
    {
        _completedLevels ??= [];
        _completedSideQuests ??= [];
        if (_selectedLevel == 0)
            _selectedLevel = UNSET_SELECTED_LEVEL;
    }

    /// <summary>In the order in which they were unlocked, as are buildings and units.</summary>
    public IReadOnlyList<HullKey> UnlockedHulls => _unlockedHulls;

    public IReadOnlyList<BuildingKey> UnlockedBuildings => _unlockedBuildings;

    public IReadOnlyList<UnitKey> UnlockedUnits => _unlockedUnits;

    public NewItems<HullKey> NewHulls { get; private set; } = new();

    public NewItems<BuildingKey> NewBuildings { get; private set; } = new();

    public NewItems<UnitKey> NewUnits { get; private set; } = new();

    public void AddUnlockedHull(HullKey hull) => Unlock(hull, _unlockedHulls, NewHulls);

    public void AddUnlockedBuilding(BuildingKey building) => Unlock(building, _unlockedBuildings, NewBuildings);

    public void AddUnlockedUnit(UnitKey unit) => Unlock(unit, _unlockedUnits, NewUnits);

    public bool IsBuildingUnlocked(BuildingKey building) => _unlockedBuildings.Contains(building);

    public bool IsUnitUnlocked(UnitKey unit) => _unlockedUnits.Contains(unit);

    public List<BuildingKey> GetUnlockedBuildings(BuildingCategory category) =>
        _unlockedBuildings.FindAll(building => building.BuildingCategory == category);

    public List<UnitKey> GetUnlockedUnits(UnitCategory category) =>
        _unlockedUnits.FindAll(unit => unit.UnitCategory == category);

    public void ClearNewItems()
    {
        NewHulls = new NewItems<HullKey>();
        NewBuildings = new NewItems<BuildingKey>();
        NewUnits = new NewItems<UnitKey>();
    }

    /// <summary>Replaces hulls by their successors; those without one go. Tells whether anything has changed.</summary>
    public bool ReviseHulls(Func<HullKey, HullKey?> getSuccessor) =>
        _unlockedHulls.Revise(getSuccessor) | NewHulls.Revise(getSuccessor);

    /// <summary>Does the same for buildings, in the loadout too.</summary>
    public bool ReviseBuildings(Func<BuildingKey, BuildingKey?> getSuccessor) =>
        _unlockedBuildings.Revise(getSuccessor)
        | NewBuildings.Revise(getSuccessor)
        | PlayerLoadout.Buildings.Revise(getSuccessor);

    /// <summary>Does the same for units, in the loadout too.</summary>
    public bool ReviseUnits(Func<UnitKey, UnitKey?> getSuccessor) =>
        _unlockedUnits.Revise(getSuccessor)
        | NewUnits.Revise(getSuccessor)
        | PlayerLoadout.Units.Revise(getSuccessor);

    private static void Unlock<TKey>(TKey key, List<TKey> unlocked, NewItems<TKey> newItems) where TKey : PrefabKey
    {
        if (unlocked.Contains(key))
            return;

        unlocked.Add(key);
        newItems.AddItem(key);
    }

    private void MendUnlocks()
    {
        _unlockedHulls ??= [];
        _unlockedBuildings ??= [];
        _unlockedUnits ??= [];
        NewHulls ??= new NewItems<HullKey>();
        NewBuildings ??= new NewItems<BuildingKey>();
        NewUnits ??= new NewItems<UnitKey>();
    }

    /// <summary>What the player takes into battle. Applying a quick loadout replaces the whole object.</summary>
    public Loadout PlayerLoadout { get; set; }

    /// <summary>Always <see cref="LoadoutPresetService.SlotCount"/> presets; some may be empty.</summary>
    public IReadOnlyList<LoadoutPreset> QuickLoadoutPresets => _quickLoadoutPresets;

    /// <summary>The quick loadout that follows the player's loadout; 0 for a slot that doesn't exist.</summary>
    public int ActiveQuickLoadoutSlot
    {
        get => LoadoutPresetService.IsValidSlotIndex(field) ? field : 0;
        set;
    }

    public LoadoutPreset? GetQuickLoadoutPreset(int slotIndex) =>
        LoadoutPresetService.IsValidSlotIndex(slotIndex) ? _quickLoadoutPresets[slotIndex] : null;

    public void SetQuickLoadoutPreset(int slotIndex, LoadoutPreset? preset)
    {
        if (LoadoutPresetService.IsValidSlotIndex(slotIndex))
            _quickLoadoutPresets[slotIndex] = preset ?? new LoadoutPreset();
    }

    private static LoadoutPreset[] CreatePresets(LoadoutPreset?[] existing)
    {
        LoadoutPreset[] presets = new LoadoutPreset[LoadoutPresetService.SlotCount];
        for (int i = 0; i < presets.Length; i++)
            presets[i] = existing.ElementAtOrDefault(i) ?? new LoadoutPreset();
        return presets;
    }

    private void MendLoadouts()
    {
        _quickLoadoutPresets = CreatePresets(_quickLoadoutPresets ?? []);
        PlayerLoadout ??= new Loadout(StaticPrefabKeys.Hulls.Trident, _unlockedBuildings, _unlockedUnits);
    }

    /// <summary>The captains that the player owns, by number. The first is everybody's.</summary>
    public List<int> PurchasedExos { get; private set; } = [0];

    /// <summary>The taunts that the player owns, by number.</summary>
    public List<int> PurchasedHeckles { get; private set; } = [];

    /// <summary>The skins that the player owns, by number.</summary>
    public List<int> PurchasedBodykits { get; private set; } = [];

    /// <summary>The variants that the player owns, by number.</summary>
    public List<int> PurchasedVariants { get; private set; } = [];

    public List<int> UnlockedAchievements { get; private set; } = [];

    /// <summary>Whether the online shop knows what the player owns.</summary>
    public bool HasSyncdShop { get; set; }

    // Bought while the online shop was out of reach, to be paid for there later.
    public List<HeckleData> OutstandingHeckleTransactions { get; private set; } = [];

    public List<CaptainData> OutstandingCaptainTransactions { get; private set; } = [];

    public List<BodykitData> OutstandingBodykitTransactions { get; private set; } = [];

    public List<VariantData> OutstandingVariantTransactions { get; private set; } = [];

    /// <summary>Credits won and spent that the online shop doesn't know of.</summary>
    public int CreditsChange { get; set; }

    /// <summary>Coins won and spent that the online shop doesn't know of.</summary>
    public int CoinsChange { get; set; }

    public void AddExo(int index) => AddOnce(PurchasedExos, index);

    public void AddHeckle(int index) => AddOnce(PurchasedHeckles, index);

    public void AddBodykit(int index) => AddOnce(PurchasedBodykits, index);

    public void AddVariant(int index) => AddOnce(PurchasedVariants, index);

    public void AddUnlockedAchievement(int id) => AddOnce(UnlockedAchievements, id);

    public void RemoveExo(int index) => PurchasedExos.RemoveAll(owned => owned == index);

    public void RemoveHeckle(int index) => PurchasedHeckles.RemoveAll(owned => owned == index);

    public void RemoveBodykit(int index) => PurchasedBodykits.RemoveAll(owned => owned == index);

    public void RemoveVariant(int index) => PurchasedVariants.RemoveAll(owned => owned == index);

    public bool HasUnlockedAchievement(int id) => UnlockedAchievements.Contains(id);

    /// <summary>Takes all variants from the player, and returns how many were paid for.</summary>
    public int RemoveAllVariants()
    {
        int count = PurchasedVariants.Count;
        PurchasedVariants.Clear();
        OutstandingVariantTransactions.Clear();
        PlayerLoadout.SelectedVariants.Clear();
        return count;
    }

    private void ClearOutstandingTransactions()
    {
        OutstandingHeckleTransactions.Clear();
        OutstandingCaptainTransactions.Clear();
        OutstandingBodykitTransactions.Clear();
        OutstandingVariantTransactions.Clear();
    }

    private static void AddOnce(List<int> numbers, int number)
    {
        if (!numbers.Contains(number))
            numbers.Add(number);
    }

    private void MendPurchases()
    {
        PurchasedExos ??= [0];
        PurchasedHeckles ??= [];
        PurchasedBodykits ??= [];
        PurchasedVariants ??= [];
        UnlockedAchievements ??= [];
        OutstandingHeckleTransactions ??= [];
        OutstandingCaptainTransactions ??= [];
        OutstandingBodykitTransactions ??= [];
        OutstandingVariantTransactions ??= [];
    }

    /// <summary>The player's rating in online battles.</summary>
    public float BattleWinScore { get; set => field = Math.Max(0, value); }

    /// <summary>Online victories in a row.</summary>
    public int PvpWinStreak { get; set => field = Math.Max(0, value); }

    /// <summary>What others win for beating the player.</summary>
    public int Bounty { get; set => field = Math.Max(0, value); }

    /// <summary>The arena for online battles.</summary>
    public int GameMap { get; set; }

    public int SelectedPvPLevel { get; set => field = Math.Clamp(value, 0, StaticData.NUM_OF_PvPLEVELS - 1); }

    public string QueueName { get; set; } = DefaultQueueName;

    public string? DiscordUserId { get; set; }

    public string? DiscordUsername { get; set; }

    /// <summary>A code that is to link a Discord account, until the player confirms it there.</summary>
    public string? PendingLinkCode { get; set; }

    /// <summary>In Unix seconds.</summary>
    public long LinkCodeExpiry { get; set; }

    public string? IncomingChallengeLobbyCode { get; set; }

    public string? IncomingChallengeFromDiscordId { get; set; }

    public string? IncomingChallengerName { get; set; }

    public string? IncomingChallengerPlayerId { get; set; }

    /// <summary>In Unix seconds.</summary>
    public long ChallengeExpiry { get; set; }

    /// <summary>Where the player stands, as the parameters of an analytics event.</summary>
    /// <param name="type">What the event is about.</param>
    public OrderedDictionary<string, object> Analytics(string gameModeString, string type, bool lastSkirmishResult) => new()
    {
        ["gameMode"] = gameModeString,
        ["Analytics_Type"] = type,
        ["selectedLevel"] = SelectedLevel,
        ["campaign_Difficulty"] = (int)(Skirmish?.Difficulty ?? Settings.AIDifficulty),
        ["lastCampaign_Level"] = LastBattleResult?.LevelNum ?? 0,
        ["lastCampaign_Result"] = LastBattleResult?.WasVictory ?? false,
        ["lastSkirmish_Result"] = lastSkirmishResult,

        // The service expects it, though the skirmish's difficulty stands above.
        ["lastSkirmish_Difficulty"] = 0,
        ["LifetimeDestructionScore"] = LifetimeDestructionScore,
        ["BestDestructionScore"] = BestDestructionScore,
        ["HasAttemptedTutorial"] = HasAttemptedTutorial,
    };
}

/// <summary>A campaign level or side quest that the player has won.</summary>
/// <param name="LevelNum">The level's number, or the side quest's.</param>
public sealed record CompletedLevel(int LevelNum, Difficulty HardestDifficulty)
{
    /// <summary>The same level, at the harder of the two difficulties.</summary>
    public CompletedLevel CompletedAgain(Difficulty difficulty) =>
        difficulty > HardestDifficulty ? this with { HardestDifficulty = difficulty } : this;
}

/// <summary>How the last battle ended.</summary>
public sealed record BattleResult(int LevelNum, bool WasVictory);

/// <summary>Unlocked things of one kind that the player hasn't looked at yet.</summary>
public sealed class NewItems<T> where T : PrefabKey
{
    private readonly ObservableCollection<T> _items = [];

    [NonSerialized]
    private ReadOnlyObservableCollection<T>? _view;

    public ReadOnlyObservableCollection<T> Items => _view ??= new ReadOnlyObservableCollection<T>(_items);

    public void AddItem(T item) => _items.Add(item);

    /// <summary>Tells whether the item was new.</summary>
    public bool RemoveItem(T item) => _items.Remove(item);

    /// <summary>Replaces items by their successors; those without one go.</summary>
    public bool Revise(Func<T, T?> getSuccessor) => _items.Revise(getSuccessor);
}
