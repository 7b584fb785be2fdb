using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Data.Settings;

namespace Ironwake.Scenes.Test.Screens.Gallery;

/// <summary>Makes the saved games of the gallery.</summary>
internal static class GallerySaves
{
    private const string LongName = "Admiral Wilhelmina";

    /// <summary>Replaces the saved game of the host, which is never the player's.</summary>
    public static void Load(GallerySave save)
    {
        DataProvider.Reset();
        DataProvider.Initialise();
        if (save == GallerySave.Full)
            Fill(DataProvider.GameModel);
    }

    private static void Fill(GameModel game)
    {
        game.PlayerName = LongName;
        game.HasAttemptedTutorial = true;
        game.Coins = 12_480;
        game.Credits = 987_650;
        game.LifetimeDestructionScore = 2_100_000;
        game.BestDestructionScore = 88_000;
        game.BattleWinScore = 1480;

        for (int level = 1; level <= StaticData.NUM_OF_LEVELS; level++)
            game.AddCompletedLevel(new CompletedLevel(level, Difficulty.Normal + level % 3));
        for (int sideQuest = 0; sideQuest < StaticData.NUM_OF_SIDEQUESTS; sideQuest++)
            game.AddCompletedSideQuest(new CompletedLevel(sideQuest, Difficulty.Hard));

        StaticData.HullKeys.ToList().ForEach(game.AddUnlockedHull);
        StaticData.BuildingKeys.ToList().ForEach(game.AddUnlockedBuilding);
        StaticData.UnitKeys.ToList().ForEach(game.AddUnlockedUnit);
        StaticData.Captains.ToList().ForEach(captain => game.AddExo(captain.Index));
        StaticData.Heckles.ToList().ForEach(heckle => game.AddHeckle(heckle.Index));
        StaticData.Bodykits.ToList().ForEach(bodykit => game.AddBodykit(bodykit.Index));
        StaticData.Variants.Where(variant => !variant.IsSpare).ToList().ForEach(variant => game.AddVariant(variant.Index));
    }
}
