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
        int family = SaveVersioning.ToFamilyVersion(sourceSaveVersion);
        if (family < VariantPurgeTargetFamilyVersion)
            hasChanged |= RefundVariants(game, family);
        if (sourceSaveVersion < 0 || SaveVersioning.IsBefore65(sourceSaveVersion))
            hasChanged |= MoveLevelsToSideQuests(game, FirstLevelOnceSideQuest);
        if (CampaignCapPolicy.IsLimitedEdition)
            hasChanged |= RemoveWhatLiesBeyondTheCap(game);

        hasChanged |= RecoverCompletedLevelsFromOwnedItems(game);
        hasChanged |= RestoreMissingUnlocks(game);
        hasChanged |= ReplaceLockedHull(game);
        return hasChanged;
    }

    private static bool RefundVariants(GameModel game, int family)
    {
        bool hadUnpaid = game.PlayerLoadout.SelectedVariants.Count + game.OutstandingVariantTransactions.Count > 0;
        int count = game.RemoveAllVariants();
        string version = $"save v{family} < {VariantPurgeTargetFamilyVersion}";
        if (count == 0)
        {
            if (hadUnpaid)
                Log.Information($"[SaveMigrations] Cleared legacy variant selections/transactions ({version}); no purchased variants to refund.");
            return hadUnpaid;
        }

        int refund = count * VariantRefundCredits;
        game.Credits += refund;
        game.CreditsChange += refund;
        Log.Information($"[SaveMigrations] Purged {count} legacy variants ({version}); refunded {refund} credits.");
        return true;
    }
}
