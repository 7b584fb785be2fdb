using Ironwake.Data;
using Ironwake.Data.Economy;
using Ironwake.Data.Models;
using Ironwake.Data.Settings;
using Ironwake.Data.Static.Strategies;
using Ironwake.Gauntlet;
using Ironwake.PostBattleScreen;
using Ironwake.Scenes.Test.Screens.Gallery;
using Ironwake.UI;
using Ironwake.UI.ScreensScene.PostBattleScreen;
using Ironwake.UI.Sound;

namespace Ironwake.Scenes.Test.Screens;

/// <summary>What follows a battle: the reckoning, and the post-battle screen in each of its states.</summary>
internal sealed class ResultScreens : ScreenFamily
{
    private static readonly DestructionTally Tally = new([(14, 2300), (9, 3150), (1, 4800), (11, 5420)], TimeInS: 263);

    private static GameModel Game => DataProvider.GameModel;

    public override IEnumerable<TestScene> Describe() =>
    [
        .. NewAndFull("Destruction", async stage =>
        {
            await ReckonAsync(stage);
            await stage.ClickAsync("SkipButton");
            await stage.UntilShownAsync("RewardsCounter");
        }),
        Screen("Destruction/Promotion", async stage =>
        {
            await ReckonAsync(stage);
            await stage.UntilShownAsync("LevelUpModal");
        }),
        Screen("Destruction/LongRank", async stage =>
        {
            const int RankWithLongName = 14;
            Game.LifetimeDestructionScore = DestructionRanker.CalculateLevelXP(RankWithLongName - 1);
            await ReckonAsync(stage);
            await stage.ClickAsync("SkipButton");
            await stage.UntilShownAsync("RewardsCounter");
        }),
        Screen("Destruction/Taunt", stage => ReckonAsync(stage, StaticData.Heckles[3])),
        Screen("Destruction/Defeat", stage => ReckonAsync(stage, wasVictory: false)),
        Screen("Destruction/EndOfRun", stage =>
        {
            const int Round = 23;
            Game.GauntletRun = GauntletRunService.StartRunAtRound(GauntletConstants.DefaultExoIndex, Round);
            ApplicationModel.Mode = GameMode.Gauntlet;
            return ReckonAsync(stage, wasVictory: false);
        }),
        Screen("Destruction/DebugMode", stage => stage.LoadAsync(SceneNames.DESTRUCTION_SCENE)),
        .. NewAndFull("PostBattle/Victory", stage => OpenAsync(stage, GameMode.Campaign, 1, wasVictory: true)),
        .. NewAndFull("PostBattle/Defeat", stage => OpenAsync(stage, GameMode.Campaign, 1, wasVictory: false)),
        .. NewAndFull("PostBattle/SideQuest", stage => OpenAsync(stage, GameMode.SideQuest, 0, wasVictory: true)),
        Screen("PostBattle/Tutorial", stage => OpenAsync(stage, GameMode.Tutorial, 1, wasVictory: true)),
        Screen("PostBattle/Skirmish", stage =>
        {
            Game.Skirmish = new SkirmishModel(
                Difficulty.Hard, false, StaticPrefabKeys.Hulls.Eagle, false, StaticPrefabKeys.Hulls.Trident, false, StrategyType.Boom, 1);
            return OpenAsync(stage, GameMode.Skirmish, 1, wasVictory: false);
        }),
        Screen("PostBattle/Loot", stage => OpenLootAsync(stage, numOfItems: 1)),
        Screen("PostBattle/Loot/Two", stage => OpenLootAsync(stage, numOfItems: 2)),
        Screen("PostBattle/ThirdDefeat", stage =>
        {
            Game.TimesLostOnLastLevel = 2;
            return OpenAsync(stage, GameMode.Campaign, 1, wasVictory: false);
        }),
        Screen("PostBattle/Preview", async stage =>
        {
            ScreensSceneGod menus = await stage.OpenMenusAsync();
            PostBattleScreenController screen = menus.PostBattleScreen;
            (screen.DesiredBehaviour, screen.ShowAppraisalButtons) = (PostBattleScreenBehaviour.Victory_NoNewLoot, true);
            await screen.InitialiseAsync(menus, InterfaceSounds.Of(menus), menus.DifficultyIndicators);
            menus.GoToScreen(screen);
        }),
    ];

    private static async Task ReckonAsync(GalleryStage stage, HeckleData? taunt = null, bool wasVictory = true)
    {
        Game.SelectedLevel = Game.NumOfLevelsCompleted + 1;
        Game.LastBattleResult = new BattleResult(Game.SelectedLevel, wasVictory);
        PveKillCreditTracker.Reset();
        PveKillCreditTracker.AddRaw(340);
        BattleReckoning.Last = new BattleReckoning(Tally, Game.LifetimeDestructionScore) { WasVictory = wasVictory, Taunt = taunt };
        Game.LifetimeDestructionScore += Tally.Total;
        await stage.LoadAsync(SceneNames.DESTRUCTION_SCENE);
        await stage.UntilShownAsync("AircraftCard");
    }

    private static Task OpenAsync(GalleryStage stage, GameMode mode, int levelNum, bool wasVictory)
    {
        Game.SelectedLevel = levelNum;
        Game.LastBattleResult = new BattleResult(levelNum, wasVictory);
        (ApplicationModel.Mode, ApplicationModel.UserWonSkirmish, ApplicationModel.ShowPostBattleScreen) = (mode, wasVictory, true);
        return stage.OpenMenusAsync();
    }

    private static async Task OpenLootAsync(GalleryStage stage, int numOfItems)
    {
        int levelNum = StaticData.Levels.First(level => StaticData.GetLevelLoot(level.Num).Items.Count == numOfItems).Num;
        for (int won = 1; won < levelNum; won++)
            Game.AddCompletedLevel(new CompletedLevel(won, Difficulty.Hard));

        await OpenAsync(stage, GameMode.Campaign, levelNum, wasVictory: true);
        await stage.ClickAsync("LootButton");
        await stage.UntilAsync(() => ScreensSceneGod.Instance!.PostBattleScreen.UnlockedItemSection.State.Value == PanelState.Shown, "the loot is up");
    }
}
