using Ironwake.Data.Models;
using Ironwake.Engine;

namespace Ironwake.Data;

/// <summary>Brings saved games of older versions up to the present content.</summary>
public static partial class SaveMigrations
{
    /// <summary>The first family of versions whose variants are today's.</summary>
    private const int VariantPurgeTargetFamilyVersion = 651;

    private const int VariantRefundCredits = 1000;

    /// <summary>Changes the game in place and tells whether anything has changed.</summary>
    /// <param name="sourceSaveVersion">The version that the game was saved with.</param>
    public static bool ApplyMigrations(GameModel game, int sourceSaveVersion)
    {
        bool hasChanged = ReplaceOutdatedKeys(game);
        if (HasOutdatedVariants(sourceSaveVersion))
            hasChanged |= PurgeVariants(game, sourceSaveVersion);
        if (sourceSaveVersion < 0 || SaveVersioning.IsBefore65(sourceSaveVersion))
            hasChanged |= MoveLevelsToSideQuests(game, FirstLevelOnceSideQuest);
        if (CampaignCapPolicy.IsLimitedEdition)
            hasChanged |= RemoveWhatLiesBeyondTheCap(game);

        hasChanged |= RecoverCompletedLevelsFromOwnedItems(game);
        hasChanged |= RestoreMissingUnlocks(game);
        hasChanged |= ReplaceLockedHull(game);
        return hasChanged;
    }

    internal static bool HasOutdatedVariants(int saveVersion) =>
        SaveVersioning.ToFamilyVersion(saveVersion) < VariantPurgeTargetFamilyVersion;

    /// <summary>Pays the player for variants that no longer exist.</summary>
    internal static void RefundVariants(GameModel game, int count, int saveVersion)
    {
        int refund = count * VariantRefundCredits;
        game.Credits += refund;
        game.CreditsChange += refund;
        Log.Information($"[SaveMigrations] Purged {count} legacy variants ({DescribeOutdated(saveVersion)}); refunded {refund} credits.");
    }

    private static bool PurgeVariants(GameModel game, int saveVersion)
    {
        bool hadUnpaid = game.PlayerLoadout.SelectedVariants.Count + game.OutstandingVariantTransactions.Count > 0;
        int count = game.RemoveAllVariants();
        if (count > 0)
            RefundVariants(game, count, saveVersion);
        else if (hadUnpaid)
            Log.Information($"[SaveMigrations] Cleared legacy variant selections/transactions ({DescribeOutdated(saveVersion)}); no purchased variants to refund.");
        return count > 0 || hadUnpaid;
    }

    private static string DescribeOutdated(int saveVersion) =>
        $"save v{SaveVersioning.ToFamilyVersion(saveVersion)} < {VariantPurgeTargetFamilyVersion}";
}
