using Ironwake.Data.Models;
using Ironwake.Engine;

namespace Ironwake.Data;

/// <summary>Brings saved games of older versions up to the present content.</summary>
public static partial class SaveMigrations
{
    /// <summary>The last family of versions whose variants were others than today's.</summary>
    private const int LastFamilyWithOldVariants = 650;

    /// <summary>Changes the game in place and tells whether anything has changed.</summary>
    /// <param name="sourceSaveVersion">The version that the game was saved with.</param>
    public static bool ApplyMigrations(GameModel game, int sourceSaveVersion)
    {
        bool hasChanged = ReplaceRenamedBuildables(game);
        if (SaveVersioning.ToFamilyVersion(sourceSaveVersion) <= LastFamilyWithOldVariants)
            hasChanged |= RefundVariants(game);
        if (SaveVersioning.IsBefore65(sourceSaveVersion))
            hasChanged |= MoveLevelsToSideQuests(game, FirstLevelOnceSideQuest);
        if (CampaignCapPolicy.IsLimitedEdition)
            hasChanged |= RemoveWhatLiesBeyondTheCap(game);

        hasChanged |= RecoverCompletedLevelsFromOwnedItems(game);
        hasChanged |= RestoreMissingUnlocks(game);
        hasChanged |= ReplaceLockedHull(game);
        return hasChanged;
    }

    private static bool RefundVariants(GameModel game)
    {
        const int RefundInCredits = 1000;

        bool hadSelection = game.PlayerLoadout.SelectedVariants.Count > 0;
        int count = game.RemoveAllVariants();
        if (count == 0)
            return hadSelection;

        game.Credits += count * RefundInCredits;
        game.CreditsChange += count * RefundInCredits;
        Log.Information($"{count} variants of an older version are gone, for {RefundInCredits} credits each.");
        return true;
    }
}
