using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Data.Models.Gauntlet;
using Ironwake.Data.Settings;
using Ironwake.Data.Static;
using Ironwake.Data.Static.Strategies;
using Ironwake.Gauntlet;
using static Ironwake.Data.Static.StaticPrefabKeys;

namespace Ironwake.Tests.Data.Saving;

/// <summary>The largest saved game that a player can come to: everything won, bought and set up.</summary>
internal static class FullGame
{
    public static void Complete(GameModel game)
    {
        for (int level = 1; level <= StaticData.NUM_OF_LEVELS; level++)
            game.AddCompletedLevel(new CompletedLevel(level, Difficulty.Harder));
        for (int sideQuest = 0; sideQuest < StaticData.NUM_OF_SIDEQUESTS; sideQuest++)
            game.AddCompletedSideQuest(new CompletedLevel(sideQuest, Difficulty.Hard));
        SaveMigrations.ApplyMigrations(game, SaveVersioning.CurrentSaveVersion);

        Repeat(StaticData.Captains.Count, game.AddExo);
        Repeat(StaticData.Heckles.Count, game.AddHeckle);
        Repeat(StaticData.Bodykits.Count, game.AddBodykit);
        Repeat(StaticData.Variants.Count, game.AddVariant);
        game.PlayerLoadout.SelectedVariants = [4, 19, 97];
        Repeat(LoadoutPresetService.SlotCount, slot => LoadoutPresetService.SaveCurrentLoadoutToSlot(game, slot));

        game.OutstandingVariantTransactions.Add(StaticData.Variants[4]);
        game.OutstandingBodykitTransactions.Add(StaticData.Bodykits[3]);
        game.OutstandingCaptainTransactions.Add(StaticData.Captains[2]);
        game.OutstandingHeckleTransactions.Add(StaticData.Heckles[1]);
        game.LastBattleResult = new BattleResult(40, WasVictory: true);
        game.CoinBattle = new CoinBattleModel(Difficulty.Hard, Hulls.Raptor);
        game.Skirmish = new SkirmishModel(
            Difficulty.Normal, true, Hulls.Eagle, false, Hulls.Yeti, true, StrategyType.Boom, BackgroundLevelNum: 7);
        game.GauntletRun = new GauntletRunModel
        {
            PlayerHull = Hulls.Trident,
            CachedEpm = float.NaN,
            Deck = { new(Buildings.Artillery, GauntletVariantType.Sniper), new(Units.Bomber) },
            Perks = { new(GauntletPerkType.CoinsNow, GauntletGrade.Epic) },
        };
    }

    private static void Repeat(int count, Action<int> action)
    {
        for (int i = 0; i < count; i++)
            action(i);
    }
}
