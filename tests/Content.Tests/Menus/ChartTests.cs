using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Data.Settings;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Input;
using Ironwake.Scenes;
using Ironwake.UI.ScreensScene.LevelsScreen;
using Ironwake.Utils;

namespace Ironwake.Content.Tests.Menus;

public sealed class ChartTests : MenusFixture
{
    public ChartTests() => StandInFor(SceneNames.STAGE_INTERSTITIAL_SCENE);

    private MapSceneGod Map => Host.Scenes.FindLoaded(SceneNames.MAP_SCENE)!.Find<MapSceneGod>(includeInactive: true)!;

    private LevelsSetController Set => Map.LevelsScreen.VisibleLevelsSet;

    [Theory]
    [InlineData(2, 1, "1 2 3", 2, false, false)]
    [InlineData(3, 2, "1 2 3", 2, false, true)]
    [InlineData(4, 5, "4 5", 1, true, false)]
    [InlineData(4, 36, "4 5", 1, true, false)]
    [InlineData(2, null, "1 2 3", 2, false, false)]
    [InlineData(4, null, "4 5", 1, true, false)]
    [InlineData(20, 12, "11 12 13 14 15", 4, true, true)]
    [InlineData(40, 40, "39 40", 1, true, false)]
    public void ItOpensAtTheLastLevelAndShowsOnlyWhatIsUnlocked(int completed, int? selected, string levels, int trails, bool hasPrevious, bool hasNext)
    {
        Open(completed, selected);

        Assert.Equal(levels, string.Join(' ', Enumerable.Range(1, StaticData.NUM_OF_LEVELS).Where(level => Player.CanClick($"Level{level}"))));
        Assert.Equal(trails, Set.Trails.Count(trail => trail.IsActive));
        Assert.Equal((hasPrevious, hasNext), (Player.CanClick("PreviousSetButton"), Player.CanClick("NextSetButton")));
    }

    [Fact]
    public void EveryLevelAndSideQuestIsOnASheetThatIsOpenWhenItIs()
    {
        Open(completed: 1, selected: 1);

        LevelsSetController[] sets = [.. Map.SceneObject.GetComponentsInChildren<LevelsSetController>(includeInactive: true)];
        Assert.Equal([.. LevelStages.STAGE_STARTS.Skip(1), StaticData.NUM_OF_LEVELS], sets.Select(set => set.LastLevelNum));

        (int ID, int LevelsBefore)[] quests =
        [
            .. sets.SelectMany(set => set.SceneObject.GetComponentsInChildren<SideQuestButtonController>(includeInactive: true)
                .Select(button => (button.SideQuestID, set.FirstLevelIndex))),
        ];
        Assert.Equal(
            Enumerable.Range(0, StaticData.NUM_OF_SIDEQUESTS).Where(id => FindFirstLevel(id) <= StaticData.NUM_OF_LEVELS),
            quests.Select(quest => quest.ID).Order());
        Assert.All(quests, quest => Assert.True(quest.LevelsBefore < FindFirstLevel(quest.ID)));

        static int FindFirstLevel(int id) =>
            id < 0 ? 1 : Math.Max(StaticData.SideQuests[id].UnlockRequirementLevel, FindFirstLevel(StaticData.SideQuests[id].RequiredSideQuestID));
    }

    [Fact]
    public void ArrowsAndDotsTurnTheSheetsAndProgressFromTheCloudOpensMore()
    {
        Open(completed: 4, selected: 1);
        Assert.False(Player.CanClick("SetButton3"));
        Player.Click("NextSetButton");
        Assert.False(Player.Shows("Level1"));
        Assert.False(FindLevel(5).LevelStatsController.DifficultyCompletedImage.IsRunning);

        Game.AddCompletedLevel(new CompletedLevel(5, Difficulty.Normal));
        Game.AddCompletedLevel(new CompletedLevel(6, Difficulty.Hard));
        Game.AddCompletedLevel(new CompletedLevel(7, Difficulty.Harder));
        Map.RefreshAfterModelChangeAsync().Forget("Refreshing");
        Player.WaitFor("Level7");
        Assert.Equal(Map.DifficultyIndicators, Enumerable.Range(5, 3).Select(level => FindLevel(level).LevelStatsController.DifficultyCompletedImage.Sprite));

        Player.Click("SetButton3");
        Assert.True(Player.CanClick("Level8"));
        Player.Press(KeyCode.Escape);
        Player.Click("LevelsButton");
        Player.Click("PreviousSetButton");
        Assert.Equal(1, Set.SetIndex);
        Assert.Equal(
            [0.75f, 1, .. Enumerable.Repeat(0.75f, 8)],
            Map.SceneObject.GetComponentsInChildren<NavigationFeedbackButton>().Select(dot => dot.Transform.LocalScale.X));

        Player.Click("HomeButton");
        Assert.True(Player.CanClick("BattleHubButton"));
    }

    [Theory]
    [InlineData("Level2", 2)]
    [InlineData("SecretLevel40", 40)]
    public void ALevelStartsTheCampaignWhateverWasPlayedLast(string button, int levelNum)
    {
        Open(completed: 39, selected: 1);
        ApplicationModel.Mode = GameMode.Skirmish;

        Player.Click(button);
        Player.WaitFor("StartBattleButton");

        Assert.Equal((GameMode.Campaign, levelNum), (ApplicationModel.Mode, Game.SelectedLevel));
    }

    [Fact]
    public void ASecretLevelHidesUntilItIsUnlocked()
    {
        Open(completed: 38, selected: 1);

        Assert.False(Player.CanClick("SecretLevel40"));
    }

    [Fact]
    public void ASideQuestWaitsForItsLevelAndForTheQuestBeforeIt()
    {
        Open(completed: 12, selected: 13);
        Assert.Equal([10, 25], FindAvailableSideQuests());

        Player.Click("BackButton");
        Game.AddCompletedSideQuest(new CompletedLevel(10, Difficulty.Hard));
        Player.Click("LevelsButton");
        Player.WaitFor("SideQuest10/Captain");
        Assert.Equal([10, 25, 26], FindAvailableSideQuests());

        Player.Click("SideQuest26");
        Player.WaitFor("StartBattleButton");
        Assert.Equal((GameMode.SideQuest, 26, 11), (ApplicationModel.Mode, ApplicationModel.SelectedSideQuestID, Game.SelectedLevel));
    }

    /// <param name="selected">Nothing for a game from the cloud.</param>
    private void Open(int completed, int? selected)
    {
        CompleteLevels(completed);
        StartGame();
        if (selected is { } level)
            Game.SelectedLevel = level;
        Player.Click("LevelsButton");
        Player.WaitFor("SeaName");
    }

    private LevelButtonController FindLevel(int levelNum) => Set.SceneObject.GetChild($"Level{levelNum}").GetRequiredComponent<LevelButtonController>();

    private int[] FindAvailableSideQuests() => [.. Enumerable.Range(0, StaticData.NUM_OF_SIDEQUESTS).Where(id => Player.CanClick($"SideQuest{id}"))];
}
