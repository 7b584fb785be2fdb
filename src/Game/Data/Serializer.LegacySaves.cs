/*
 * Fills gaps in an old save by inference: what the player has equipped counts as owned, and
 * progress follows from what is unlocked. Keys are brought up to date first, because the
 * side-quest check at the end compares today's loot with the unlocked items.
 */
using Ironwake.Data.Models;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Settings;
using Ironwake.Data.Static;

namespace Ironwake.Data;

public sealed partial class Serializer
{
    private const int LastSideQuestOfOldCampaign = 8;

    /// <summary>Saved games from before version 6 didn't list all that the player owned or had won.</summary>
    private static void MakeCompatible(GameModel game)
    {
        game.ForgetIncompatibleParts();
        SaveMigrations.ReplaceRenamedBuildables(game);
        game.ReviseHulls(FindHull);

        Loadout loadout = game.PlayerLoadout;
        if (loadout.CurrentHeckles.Count == 0)
            loadout.CurrentHeckles = [.. Enumerable.Range(0, Loadout.NumOfHeckles)];
        else
            loadout.CurrentHeckles.ForEach(game.AddHeckle);
        // Captain and bodykit are entered among the purchases, as ownership is checked there. A
        // bodykit below 0 means that none is worn.
        game.AddExo(StaticData.GetCaptainIdFromExoKey(loadout.CurrentCaptain));
        if (loadout.SelectedBodykit >= 0)
            game.AddBodykit(loadout.SelectedBodykit);
        if (game.NumOfLevelsCompleted > 0)
            game.HasAttemptedTutorial = true;

        // Whoever owns a side quest's reward has won it.
        for (int sideQuest = 0; sideQuest <= LastSideQuestOfOldCampaign; sideQuest++)
        {
            // All of a quest's loot must be unlocked; one missing item leaves it open. Quests
            // already completed keep their recorded difficulty.
            if (!game.IsSideQuestCompleted(sideQuest)
                && StaticData.GetSideQuestLoot(sideQuest).Items.All(item => item.IsUnlocked(game)))
            {
                game.AddCompletedSideQuest(new CompletedLevel(sideQuest, Difficulty.Hard));
            }
        }
    }

    private static HullKey? FindHull(HullKey old) => StaticData.HullKeys.FirstOrDefault(
        hull => hull.PrefabName.Equals(old.PrefabName, StringComparison.OrdinalIgnoreCase));
}
