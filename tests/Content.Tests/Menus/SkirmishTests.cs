using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Settings;
using Ironwake.Data.Static;
using Ironwake.Data.Static.Strategies;
using Ironwake.Engine.Input;
using Ironwake.Engine.Interface;
using Ironwake.UI.ScreensScene;
using Ironwake.Utils;

namespace Ironwake.Content.Tests.Menus;

public sealed class SkirmishTests : MenusFixture
{
    private const int Bodykit = 13;

    public SkirmishTests() => StandInFor(SceneNames.BATTLE_SCENE);

    [Theory]
    [InlineData(14, false, 0)]
    [InlineData(15, false, 1)]
    [InlineData(30, false, 1)]
    [InlineData(31, false, 2)]
    [InlineData(31, true, 3)]
    public void BeatenBossesAreListedButNeverDrawn(int completed, bool hasBeatenFortress, int numOfBosses)
    {
        CompleteLevels(completed);
        if (hasBeatenFortress)
            Game.AddCompletedSideQuest(new CompletedLevel(23, Difficulty.Hard));

        StartGame();
        Player.Click("SkirmishButton");

        HullKey[] bosses = [StaticPrefabKeys.Hulls.ManOfWarBoss, StaticPrefabKeys.Hulls.DerivozaBoss, StaticPrefabKeys.Hulls.FortressPrime];
        Assert.Equal(
            Game.UnlockedHulls.Union(bosses[..numOfBosses]).Select(SkirmishScreenController.GetHullDisplayName).Prepend("Random"),
            Menus.SkirmishScreen.AICruiserDropdown.GetComponent<Dropdown>()!.Options.Select(option => option.Text));

        for (int i = 0; i < 10; i++)
        {
            Player.Press(KeyCode.Escape);
            Assert.True(Game.Skirmish is { WasRandomPlayerCruiser: true, WasRandomAICruiser: true, WasRandomStrategy: true });
            Assert.Empty(new[] { Game.Skirmish.PlayerCruiser, Game.Skirmish.AICruiser }.Except(Game.UnlockedHulls));
            Player.Click("SkirmishButton");
        }
    }

    [Theory]
    [InlineData("Trident")]
    [InlineData("Raptor")]
    public void ChoicesOutlastARestartAndLeaveTheLoadoutItsBodykit(string hull)
    {
        CompleteLevels(1);
        Game.AddUnlockedHull(StaticPrefabKeys.Hulls.Raptor);
        Game.AddBodykit(Bodykit);
        Game.PlayerLoadout.SelectedBodykit = Bodykit;
        StartGame();
        Player.Click("SkirmishButton");
        Player.Choose("PlayerCruiserDropdown", hull);
        Player.Choose("StrategyDropdown", "Boom");
        Player.Choose("DifficultyDropdown", "Harder");
        Assert.Equal((false, true), (Player.Shows("PlayerRandomSign"), Player.Shows("EnemyRandomSign")));
        Player.Click("BackButton");

        RestartGame();
        Assert.Equal(Bodykit, Game.PlayerLoadout.SelectedBodykit);
        Player.Click("SkirmishButton");
        Player.Click("StartBattleButton");
        WaitForScene(SceneNames.BATTLE_SCENE);

        Assert.Equal(GameMode.Skirmish, ApplicationModel.Mode);
        Assert.Equal(Bodykit, Game.PlayerLoadout.SelectedBodykit);
        Assert.Equal(hull, Game.Skirmish!.PlayerCruiser.PrefabName);
        Assert.True(Game.Skirmish is { Difficulty: Difficulty.Harder, AIStrategy: StrategyType.Boom, WasRandomStrategy: false, WasRandomAICruiser: true });
    }
}
