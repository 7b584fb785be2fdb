using System.Collections;
using Ironwake.Data.Static;
using Ironwake.Engine;

namespace Ironwake.Data.Models;

public sealed partial class SaveGameModel
{
    /// <summary>Given to an accepted record that has no time of its own.</summary>
    private const long LegacyCloudSyntheticTimestamp = 1;

    /// <summary>Leaves the count of saves room to grow.</summary>
    private const long MaxSaveSequence = long.MaxValue / 2;

    /// <summary>Whether a record may touch the saved game.</summary>
    /// <param name="IsEmpty">It carries nothing at all, as for a new account.</param>
    /// <param name="Reason">The rule that decided.</param>
    public readonly record struct ValidationResult(bool IsEmpty, bool IsValid, string Reason);

    /// <summary>Whether it had no time, and was given one.</summary>
    internal bool RepairedLegacyZeroTimestamp { get; private set; }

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
