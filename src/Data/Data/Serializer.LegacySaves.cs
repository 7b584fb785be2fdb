using Ironwake.Data.Models;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Settings;
using Ironwake.Data.Static;
using Ironwake.Engine;

namespace Ironwake.Data;

public sealed partial class Serializer
{
    private const int LastSideQuestOfOldCampaign = 8;

    /// <summary>Saved games from before version 6 didn't list all that the player owned or had won.</summary>
    private static void MakeCompatible(GameModel game)
    {
        Log.Information("MakeCompatible - Migrating legacy save to current format");
        game.ForgetIncompatibleParts();
        SaveMigrations.ReplaceOutdatedKeys(game);
        game.ReviseHulls(hull => StaticData.HullKeys.FindNamed(hull.PrefabName));

        Loadout loadout = game.PlayerLoadout;
        loadout.CurrentHeckles.ForEach(game.AddHeckle);
        game.AddExo(StaticData.GetCaptainIdFromExoKey(loadout.CurrentCaptain));
        if (loadout.SelectedBodykit >= 0)
            game.AddBodykit(loadout.SelectedBodykit);
        if (game.NumOfLevelsCompleted > 0)
            game.HasAttemptedTutorial = true;

        // Whoever owns a side quest's reward has won it.
        for (int sideQuest = 0; sideQuest <= LastSideQuestOfOldCampaign; sideQuest++)
        {
            if (!game.IsSideQuestCompleted(sideQuest)
                && StaticData.GetSideQuestLoot(sideQuest).Items.All(item => item.IsUnlocked(game)))
            {
                game.AddCompletedSideQuest(new CompletedLevel(sideQuest, Difficulty.Hard));
            }
        }
    }
}
