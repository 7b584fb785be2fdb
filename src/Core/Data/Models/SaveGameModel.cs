using System.Collections;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Units;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;
using Ironwake.Engine;

namespace Ironwake.Data.Models;

/// <summary>
/// The player's progress as the server keeps it: flat, and with names in place of keys. One that was read comes from
/// outside, so anything in it may be missing or untrue.
/// </summary>
/// <remarks>The names and the order of the properties are the stored format.</remarks>
public sealed partial class SaveGameModel
{
    /// <summary>Given to an accepted record that has no time of its own.</summary>
    private const long LegacyCloudSyntheticTimestamp = 1;

    /// <summary>Leaves the count of saves room to grow.</summary>
    private const long MaxSaveSequence = long.MaxValue / 2;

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

    /// <summary>The device that wrote the record.</summary>
    public string? Device { get; set; }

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

    /// <summary>Whether a record may touch the saved game.</summary>
    /// <param name="IsEmpty">It carries nothing at all, as for a new account.</param>
    /// <param name="Reason">The rule that decided.</param>
    public readonly record struct ValidationResult(bool IsEmpty, bool IsValid, string Reason);

    /// <summary>Whether it had no time, and was given one.</summary>
    internal bool RepairedLegacyZeroTimestamp { get; private set; }

    /// <summary>Whether it is a copy of the very game on this device.</summary>
    internal bool IsOwn { get; set; }

    public static ValidationResult ValidateCloudSaveModel(SaveGameModel? record)
    {
        if (record is null)
            return Invalid("null_model");
        if (record.IsAllZero())
            return new ValidationResult(IsEmpty: true, IsValid: false, "all_zero");
        if (!SaveVersioning.IsPlausibleCloudSaveVersion(record.SaveVersion))
            return Invalid("unknown_version");
        if (ValidateNumericBounds(record) is { } reason)
            return Invalid(reason);
        if (record.LastSaveTimestamp == 0)
            return Valid(record.IsLegacyCloudSaveVersion() ? "legacy_zero_timestamp" : "modern_zero_timestamp");

        if (record is { LevelsCompleted.Count: > 0, LifetimeDestructionScore: 0 })
        {
            Log.Warning($"[CloudValidate] levelsCompleted={record.LevelsCompleted.Count} but lifetimeDestructionScore==0 "
                + "— warn-only, accepting (zero-destruction win is possible)");
        }

        return Valid("ok");

        static ValidationResult Valid(string reason) => new(IsEmpty: false, IsValid: true, reason);
        static ValidationResult Invalid(string reason) => new(IsEmpty: false, IsValid: false, reason);
    }

    /// <summary>The first bound that the record breaks, if any.</summary>
    public static string? ValidateNumericBounds(SaveGameModel record) => record switch
    {
        { Coins: > GameModel.MaxBalance } => "coins_out_of_range",
        { Credits: > GameModel.MaxBalance } => "credits_out_of_range",
        { LifetimeDestructionScore: > GameModel.MaxDestructionScore } => "destruction_out_of_range",
        { BattleWinScore: > GameModel.MaxBattleWinScore } => "battlewin_out_of_range",
        { Bounty: > GameModel.MaxBounty } => "bounty_out_of_range",
        _ when (record.LevelsCompleted?.Count ?? 0) + (record.SideQuestsCompleted?.Count ?? 0)
            > StaticData.MaxTotalCompletedLevelsAndSideQuests => "level_count_out_of_range",
        { Coins: < 0 } => "coins_negative",
        { Credits: < 0 } => "credits_negative",
        { LifetimeDestructionScore: < 0 } => "destruction_negative",
        { BattleWinScore: < 0 } => "battlewin_negative",
        { Bounty: < 0 } => "bounty_negative",
        { SaveSequence: < 0 } => "sequence_negative",
        { SaveSequence: > MaxSaveSequence } => "sequence_out_of_range",
        _ => null,
    };

    public bool IsLegacyCloudSaveVersion() => SaveVersioning.IsLegacyBinaryVersion(SaveVersion);

    /// <summary>Gives a record without a time the earliest one.</summary>
    public void NormalizeAcceptedLegacyCloudMetadata()
    {
        if (LastSaveTimestamp != 0)
            return;

        LastSaveTimestamp = LegacyCloudSyntheticTimestamp;
        SaveSequence = Math.Max(0, SaveSequence);
        RepairedLegacyZeroTimestamp = true;
    }

    /// <summary>Whether it shows any sign of progress.</summary>
    public bool LooksLikeValidCloudBlob() => GetProgressNumbers().Any(number => number > 0) || HasContent();

    private bool IsAllZero() => GetProgressNumbers().All(number => number == 0) && !HasContent();

    private double[] GetProgressNumbers() => [LifetimeDestructionScore, BattleWinScore, Bounty, Coins, Credits, LastSaveTimestamp];

    private bool HasContent()
    {
        ICollection?[] collections =
        [
            LevelsCompleted, SideQuestsCompleted, PurchasedExos, PurchasedVariants, PurchasedBodykits, PurchasedHeckles,
            UnlockedHulls, UnlockedBuildings, UnlockedUnits, CurrentBuildings, CurrentUnits, CurrentHeckles,
            SelectedVariants, BuildingsToCategories, UnitsToCategories,
        ];
        string?[] texts = [PlayerName, DiscordUserId, CurrentHullKey, CurrentCaptain, LastSeenNewsId, PendingLinkCode];
        return HasAttemptedTutorial
            || CurrentBodykit != 0
            || collections.Any(collection => collection is { Count: > 0 })
            || !texts.All(string.IsNullOrEmpty);
    }

    /// <summary>The version that the record counts as, for the log.</summary>
    private int ValidateCloudSaveVersion()
    {
        int current = SaveVersioning.CurrentSaveVersion;
        if (IsLegacyCloudSaveVersion())
        {
            Log.Information($"Cloud save version {SaveVersion} is legacy format, migrating to current version {current}");
            return current;
        }

        if (SaveVersioning.IsModern(SaveVersion) && SaveVersioning.TryGetMajorMinor(SaveVersion, out int major, out int minor))
        {
            Log.Information($"Cloud save version {SaveVersion} is compatible with current version {current} (major={major}, minor={minor})");
            return SaveVersion;
        }

        Log.Warning($"Cloud save version {SaveVersion} is invalid/unknown. Migrating to current version {current}");
        return current;
    }
}
