using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Content.Tests.Battles;
using Ironwake.Cruisers;
using Ironwake.Cruisers.Slots;
using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Settings;
using Ironwake.Data.Static;
using Ironwake.Engine.Input;
using Ironwake.Scenes.BattleScene;
using Ironwake.Utils;
using Ironwake.Utils.Fetchers;
using static Ironwake.Data.Static.StaticPrefabKeys;

namespace Ironwake.Content.Tests.Menus;

/// <summary>A new player's first evening, with pointer and keyboard alone and against the real opponent.</summary>
public sealed class JourneyTests : MenusFixture
{
    private const float LongestBattleInS = 1200;

    private static readonly BuildingKey[] Opening =
        [Buildings.DroneStation, Buildings.DroneStation, Buildings.AirTurret, Buildings.ShipTurret, Buildings.Artillery, Buildings.Artillery];

    private static BattleSceneGod Battle => BattleSceneGod.Instance!;

    private static Cruiser Own => Battle.PlayerCruiser;

    private static bool IsDecided => Own.IsDestroyed || Battle.AICruiser.IsDestroyed;

    [Fact]
    public void ANewStartFindsAllThatWasWonLostAndChanged()
    {
        RandomGenerator.Seed(1);
        StartGame();
        long creditsAtFirst = Game.Credits;

        Player.Click("PlayButton");
        Fight(() => Player.DoAsTold(Battle));
        Assert.True(Battle.AICruiser.IsDestroyed, "The tutorial is won.");
        WaitForScene(SceneNames.SCREENS_SCENE);

        GoOnToBattle("NextButton", level: 1);
        Fight(BuildOn);
        Assert.True(Battle.AICruiser.IsDestroyed, "Level 1 is won.");
        PassTheReckoning();
        Player.Click("LootButton");
        Player.WaitFor("ItemName");

        GoOnToBattle("NextButton", level: 2);
        Assert.All(StaticData.GetLevelLoot(1).Items, item => Assert.True(item.IsUnlocked(Game)));
        Fight(() => { });
        Assert.True(Own.IsDestroyed, "An idle player loses level 2.");
        PassTheReckoning();

        GoOnToBattle("RetryButton", level: 2);
        WaitForScene(SceneNames.BATTLE_SCENE);
        Player.Click("MainMenuButton");
        Player.Click("EndGameButton");
        PassTheReckoning();

        Player.Click("PostBattleScreen/HomeButton");
        Player.Click("HubScreen/HomeButton");
        Player.Click("SettingsButton");
        Player.Choose("Difficulty", "Harder");
        Player.Click("SaveButton");
        Player.Press(KeyCode.Escape);
        (long Coins, long Credits, long Score) earned = (Game.Coins, Game.Credits, Game.LifetimeDestructionScore);
        Player.Click("QuitButton");
        Player.WaitUntil(() => Host.HasQuit, "the game has ended");

        RestartGame();

        Assert.True(earned.Credits > creditsAtFirst && earned.Score > 0);
        Assert.Equal(earned, (Game.Coins, Game.Credits, Game.LifetimeDestructionScore));
        Assert.Equal([(1, Difficulty.Hard)], Game.CompletedLevels.Select(level => (level.LevelNum, level.HardestDifficulty)));
        Assert.Equal((new BattleResult(2, WasVictory: false), 2), (Game.LastBattleResult, Game.TimesLostOnLastLevel));
        Assert.All(StaticData.GetLevelLoot(1).Items, item => Assert.True(item.IsUnlocked(Game)));
        Player.Click("SettingsButton");
        Assert.Equal("Harder", Player.TextOf("Difficulty"));
        Player.Press(KeyCode.Escape);
        GoOnToBattle("ContinueButton", level: 2);
        Assert.Empty(Warnings);
    }

    /// <summary>Through a stage's story, if there is one, and the trash talk.</summary>
    private void GoOnToBattle(string button, int level)
    {
        Player.Click(button);
        Player.Wait(2);
        if (Host.Scenes.FindLoaded(SceneNames.STAGE_INTERSTITIAL_SCENE) is not null)
            Player.Click("NextButton");
        Player.Click("StartBattleButton");
        Assert.Equal((GameMode.Campaign, level), (ApplicationModel.Mode, Game.SelectedLevel));
    }

    private void Fight(Action takeTurn)
    {
        WaitForScene(SceneNames.BATTLE_SCENE);
        float end = Host.Clock.RealTime + LongestBattleInS;
        for (Player.Wait(2); !IsDecided; Player.Wait(1))
        {
            Assert.True(Host.Clock.RealTime < end, "The battle doesn't end.");
            takeTurn();
        }
    }

    /// <summary>Places the opening's first missing building, once the one before stands.</summary>
    private void BuildOn()
    {
        List<IBuilding> standing = [.. Own.BuildingMonitor.AliveBuildings];
        if (standing.Any(building => building.BuildableState != BuildableState.Completed))
            return;
        if (Opening.FirstOrDefault(key => !standing.Remove(standing.Find(building => building.PrefabName == key.PrefabName)!)) is not { } next)
            return;

        SlotSpecification needs = PrefabFactory.GetBuildingWrapperPrefab(next).Buildable.SlotSpecification;
        if (!Own.SlotAccessor.IsSlotAvailable(needs))
            return;

        if (!Player.Shows(next.PrefabName))
            Player.Click($"{next.BuildingCategory}Button");
        Player.Click(next.PrefabName);
        Player.Click(Own.SlotAccessor.GetFreeSlot(needs).SceneObject.GetChild("SlotImage"));
    }

    private void PassTheReckoning()
    {
        WaitForScene(SceneNames.DESTRUCTION_SCENE);
        Player.WaitUntil(() => Player.CanClick("NextButton"), "all is counted", seconds: 60);
        Player.Click("NextButton");
        WaitForScene(SceneNames.SCREENS_SCENE);
    }
}
