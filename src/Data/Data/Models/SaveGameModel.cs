using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Units;
using Ironwake.Data.Models.PrefabKeys;

namespace Ironwake.Data.Models;

/// <summary>
/// The player's progress as the server keeps it: flat, and with names in place of keys. One that was read comes from
/// outside, so anything in it may be missing or untrue.
/// </summary>
/// <remarks>The names and the order of the properties are the stored format.</remarks>
public sealed partial class SaveGameModel
{
    public SaveGameModel()
    {
    }

    public SaveGameModel(GameModel game)
    {
        SaveVersion = game.SaveVersion;
        LastSaveTimestamp = game.LastSaveTimestamp;
        SaveSequence = game.SaveSequence;
        LifetimeDestructionScore = game.LifetimeDestructionScore;
        BattleWinScore = game.BattleWinScore;
        PvpWinStreak = game.PvpWinStreak;
        TimesLostOnLastLevel = game.TimesLostOnLastLevel;
        Bounty = game.Bounty;
        Coins = game.Coins;
        Credits = game.Credits;
        PlayerName = game.PlayerName;

        Loadout loadout = game.PlayerLoadout;
        LoadoutPreset current = LoadoutPresetService.CaptureFrom(loadout);
        CurrentHullKey = current.HullPrefabName;
        CurrentBuildings = GetNames<BuildingCategory, BuildingKey>(loadout.Buildings.Selectable.OrderBy(key => key.BuildingCategory));
        CurrentUnits = GetNames<UnitCategory, UnitKey>(loadout.Units.Selectable.OrderByDescending(key => key.UnitCategory));
        CurrentHeckles = current.HeckleIndices;
        CurrentCaptain = current.CaptainPrefabName;
        BuildingsToCategories = current.BuildingsToCategories;
        UnitsToCategories = current.UnitsToCategories;
        CurrentBodykit = current.BodykitIndex;
        SelectedVariants = current.VariantIndices;
        QuickLoadoutPresets = [.. game.QuickLoadoutPresets.Select(ClonePreset)];
        ActiveQuickLoadoutSlot = game.ActiveQuickLoadoutSlot;

        LevelsCompleted = GetDifficulties(game.CompletedLevels);
        SideQuestsCompleted = GetDifficulties(game.CompletedSideQuests);
        UnlockedHulls = [.. game.UnlockedHulls.Select(hull => hull.PrefabName)];
        UnlockedBuildings = GetNames<BuildingCategory, BuildingKey>(game.UnlockedBuildings);
        UnlockedUnits = GetNames<UnitCategory, UnitKey>(game.UnlockedUnits);
        PurchasedExos = [.. game.PurchasedExos.Distinct()];
        PurchasedHeckles = [.. game.PurchasedHeckles.Distinct()];
        UnlockedAchievements = [.. game.UnlockedAchievements.Distinct()];
        PurchasedBodykits = [.. game.PurchasedBodykits.Distinct()];
        PurchasedVariants = [.. game.PurchasedVariants.Distinct()];

        HasAttemptedTutorial = game.HasAttemptedTutorial;
        LastSeenNewsId = game.LastSeenNewsId;
        DiscordUserId = game.DiscordUserId;
        DiscordUsername = game.DiscordUsername;
        PendingLinkCode = game.PendingLinkCode;
        LinkCodeExpiry = game.LinkCodeExpiry;
        IncomingChallengeLobbyCode = game.IncomingChallengeLobbyCode;
        IncomingChallengeFromDiscordId = game.IncomingChallengeFromDiscordId;
        IncomingChallengerName = game.IncomingChallengerName;
        IncomingChallengerPlayerId = game.IncomingChallengerPlayerId;
        ChallengeExpiry = game.ChallengeExpiry;
    }

    public int SaveVersion { get; set; }

    public long LastSaveTimestamp { get; set; }

    public long SaveSequence { get; set; }

    public long LifetimeDestructionScore { get; set; }

    public float BattleWinScore { get; set; }

    public int PvpWinStreak { get; set; }

    public int TimesLostOnLastLevel { get; set; }

    public int Bounty { get; set; }

    public long Coins { get; set; }

    public long Credits { get; set; }

    public string? PlayerName { get; set; }

    public string? CurrentHullKey { get; set; }

    /// <summary>The names of the buildings that the player may choose from, each with its category's.</summary>
    public OrderedDictionary<string, string>? CurrentBuildings { get; set; }

    public OrderedDictionary<string, string>? CurrentUnits { get; set; }

    public List<int>? CurrentHeckles { get; set; }

    public string? CurrentCaptain { get; set; }

    /// <inheritdoc cref="LoadoutPreset.BuildingsToCategories"/>
    public OrderedDictionary<string, OrderedDictionary<string, string>>? BuildingsToCategories { get; set; }

    public OrderedDictionary<string, OrderedDictionary<string, string>>? UnitsToCategories { get; set; }

    public int CurrentBodykit { get; set; }

    public List<int>? SelectedVariants { get; set; }

    public List<LoadoutPreset?>? QuickLoadoutPresets { get; set; }

    public int ActiveQuickLoadoutSlot { get; set; }

    /// <summary>The number of the hardest difficulty that was won, by the level's number.</summary>
    public Dictionary<int, int>? LevelsCompleted { get; set; }

    public Dictionary<int, int>? SideQuestsCompleted { get; set; }

    public List<string?>? UnlockedHulls { get; set; }

    public OrderedDictionary<string, string>? UnlockedBuildings { get; set; }

    public OrderedDictionary<string, string>? UnlockedUnits { get; set; }

    public List<int>? PurchasedExos { get; set; }

    public List<int>? PurchasedHeckles { get; set; }

    public List<int>? UnlockedAchievements { get; set; }

    public List<int>? PurchasedBodykits { get; set; }

    public List<int>? PurchasedVariants { get; set; }

    public bool HasAttemptedTutorial { get; set; }

    public string? LastSeenNewsId { get; set; }

    public string? DiscordUserId { get; set; }

    public string? DiscordUsername { get; set; }

    public string? PendingLinkCode { get; set; }

    public long LinkCodeExpiry { get; set; }

    public string? IncomingChallengeLobbyCode { get; set; }

    public string? IncomingChallengeFromDiscordId { get; set; }

    public string? IncomingChallengerName { get; set; }

    public string? IncomingChallengerPlayerId { get; set; }

    public long ChallengeExpiry { get; set; }

    private static Dictionary<int, int> GetDifficulties(IEnumerable<CompletedLevel> levels) => levels
        .GroupBy(level => level.LevelNum)
        .ToDictionary(wins => wins.Key, wins => (int)wins.Max(level => level.HardestDifficulty));

    private static OrderedDictionary<string, string> GetNames<TCategory, TKey>(IEnumerable<TKey> keys)
        where TCategory : struct, Enum
        where TKey : PrefabKey, ICategorised<TCategory>
    {
        OrderedDictionary<string, string> names = [];
        foreach (TKey key in keys)
            names[key.PrefabName] = key.Category.ToString();
        return names;
    }

    private static LoadoutPreset ClonePreset(LoadoutPreset source) => new()
    {
        HullPrefabName = source.HullPrefabName,
        CaptainPrefabName = source.CaptainPrefabName,
        BodykitIndex = source.BodykitIndex,
        HeckleIndices = source.HeckleIndices?.ToList(),
        VariantIndices = source.VariantIndices?.ToList(),
        BuildingsToCategories = CloneCategoryMap(source.BuildingsToCategories),
        UnitsToCategories = CloneCategoryMap(source.UnitsToCategories),
    };

    private static OrderedDictionary<string, OrderedDictionary<string, string>>? CloneCategoryMap(
        OrderedDictionary<string, OrderedDictionary<string, string>>? source) => source is null
        ? null
        : new(source.Select(category => KeyValuePair.Create(category.Key, new OrderedDictionary<string, string>(category.Value ?? []))));
}
