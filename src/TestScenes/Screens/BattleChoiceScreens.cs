using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Data.Settings;
using Ironwake.Data.Static.Strategies;
using Ironwake.Engine.Interface.Driving;
using Ironwake.Scenes.Test.Screens.Gallery;
using Ironwake.UI.ScreensScene.LevelsScreen;

namespace Ironwake.Scenes.Test.Screens;

/// <summary>The ways into a battle: the chart, the trash talk, the choice of difficulty and the skirmish.</summary>
internal sealed class BattleChoiceScreens : ScreenFamily
{
    public override IEnumerable<TestScene> Describe() =>
    [
        Screen("Chart", stage => OpenChartAsync(stage, levelNum: 1)),
        .. LevelStages.STAGE_STARTS.Select((levelsBefore, i) => Full($"Chart/Set{i + 1:00}", stage => OpenChartAsync(stage, levelsBefore + 1))),
        Screen("Chart/UnderWay", async stage =>
        {
            for (int level = 1; level < 14; level++)
                DataProvider.GameModel.AddCompletedLevel(new CompletedLevel(level, Difficulty.Normal + level % 3));

            DataProvider.GameModel.AddCompletedSideQuest(new CompletedLevel(10, Difficulty.Hard));
            await OpenChartAsync(stage, levelNum: 14);

            ScreenDriver player = new(GameHost.Current);
            await stage.UntilAsync(() => player.CanClick("Level14"), "the next level is there");
            GameHost.Current.Input.ReportPointer(player.FindControl("Level14")!.RectTransform!.WorldBounds.Centre);
        }),
        Screen("TrashTalk", stage => OpenTrashTalkAsync(stage, GameMode.Campaign, levelNum: 1)),
        Full("TrashTalk/Level27", stage => OpenTrashTalkAsync(stage, GameMode.Campaign, levelNum: 27)),
        Full("TrashTalk/CoinBattle", stage => OpenTrashTalkAsync(stage, GameMode.CoinBattle, levelNum: 31)),
        Full("TrashTalk/SideQuest", async stage => (await stage.OpenMenusAsync()).GoToSideQuestTrashScreen(31)),
        Screen("ChooseDifficulty", async stage => (await stage.OpenMenusAsync()).GoToChooseDifficultyScreen()),
        Screen("Skirmish", OpenSkirmishAsync),
        Full("Skirmish/Full", stage =>
        {
            DataProvider.GameModel.Skirmish = new SkirmishModel(
                Difficulty.Harder, false, StaticPrefabKeys.Hulls.Longbow, false, StaticPrefabKeys.Hulls.DerivozaBoss, false, StrategyType.Rush, 1);
            return OpenSkirmishAsync(stage);
        }),
    ];

    private static async Task OpenChartAsync(GalleryStage stage, int levelNum)
    {
        DataProvider.GameModel.SelectedLevel = levelNum;
        (await stage.OpenMenusAsync()).GoToLevelsScreen();
        await stage.UntilAsync(() => ScreensSceneGod.Instance?.CurrentScreen is LevelsScreenController, "the chart is open");
    }

    private static async Task OpenTrashTalkAsync(GalleryStage stage, GameMode mode, int levelNum)
    {
        ScreensSceneGod menus = await stage.OpenMenusAsync();
        ApplicationModel.Mode = mode;
        menus.GoStraightToTrashScreen(levelNum);
    }

    private static async Task OpenSkirmishAsync(GalleryStage stage) => (await stage.OpenMenusAsync()).GoToSkirmishScreen();
}
