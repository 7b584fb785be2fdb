using System.Numerics;
using Ironwake.Data;
using Ironwake.Engine;
using Ironwake.Engine.Input;
using Ironwake.Engine.Interface;
using Ironwake.Scenes;
using Ironwake.Scenes.BattleScene;
using Ironwake.Utils;

namespace Ironwake.Content.Tests.Menus;

/// <summary>
/// Clicks, drags and presses through the whole game at random, with the real pointer. Battles are cut short, and any error
/// in the log fails the test.
/// </summary>
public sealed class RandomPlayerTests : MenusFixture
{
    private const int NumOfWalks = 20;
    private const int StepsOfAWalk = 60;
    private const int MostStepsHome = 80;
    private const int Wealth = 50_000;

    private static readonly KeyCode[] Keys =
        [KeyCode.Escape, KeyCode.Escape, KeyCode.Return, KeyCode.Space, KeyCode.Backspace, KeyCode.LeftArrow, KeyCode.RightArrow, KeyCode.Tab, KeyCode.A];

    private static readonly string[] Words = ["", " ", "Ann", "<b>{0}", "名前", new('W', 60)];

    /// <summary>The first of these that is offered leads on. Where there is none, Escape does.</summary>
    private static readonly string[] WaysHome =
    [
        "EndGameButton", "SkipTutorialButton", "SaveAndQuitButton", "OkButton",
        "HomeButton", "ContinueButton", "NextButton", "Shade", "PerkBox0",
    ];

    private readonly List<string> _steps = [];
    private readonly Dictionary<string, int> _timesClicked = [];
    private readonly HashSet<string> _visited = [];
    private Random _random = null!;

    private bool IsHome => ScreensSceneGod.Instance is { HomeScreen.SceneObject.IsActive: true }
        && SceneNavigator.Destination is null && Player.CanClick("HomeScreen/SettingsButton");

    [Theory]
    [InlineData(1, 0, new string[0], new[] { "SettingsScreen", "PostBattleScreen" })]
    [InlineData(2, 17, new string[0], new[] { SceneNames.MAP_SCENE, SceneNames.DESTRUCTION_SCENE, "SkirmishScreen" })]
    [InlineData(3, 38, new[] { "BattleHubButton" }, new[] { SceneNames.LOADOUT_SCENE, "ShopScreen" })]
    [InlineData(4, 17, new[] { "BattleHubButton", "GauntletButton" }, new[] { SceneNames.GAUNTLET_INTERSTITIAL_SCENE })]
    public void ThereIsNeverAnErrorAndAlwaysAWayHome(int seed, int numOfLevelsCompleted, string[] firstClicks, string[] placesToComeBy)
    {
        if (numOfLevelsCompleted > 0)
        {
            CompleteLevels(numOfLevelsCompleted);
            (Game.Coins, Game.Credits) = (Wealth, Wealth);
        }

        _random = new Random(seed);
        RandomGenerator.Seed(seed);
        StartGame();

        for (int walk = 0; walk < NumOfWalks; walk++)
        {
            foreach (string id in firstClicks)
                Player.Click(id);
            for (int step = 0; step < StepsOfAWalk; step++)
                Step();
            GoHome();
        }

        Assert.Empty(placesToComeBy.Except(_visited));
    }

    private void Step()
    {
        List<SceneObject> controls = Player.FindControls().FindAll(control => control.Name != "QuitButton");
        switch (controls.Count == 0 ? 0 : _random.Next(20))
        {
            case 0 or 1:
                KeyCode key = Pick(Keys);
                _steps.Add($"{key}");
                Player.Press(key);
                break;
            case 2:
                _steps.Add("typing");
                Host.Input.ReportText(Pick(Words));
                break;
            case 3:
                Vector2 from = AimAt(Pick(controls), "drag ");
                Host.DragPointer(from, new Vector2(_random.NextSingle(), _random.NextSingle()) * Host.Screen.Size);
                Host.Input.ReportWheel(new Vector2(0, _random.Next(-9, 10)));
                break;
            case 4:
                Vector2 twice = AimAt(Pick(controls), "twice ");
                Host.ClickAt(twice);
                Host.ClickAt(twice);
                break;
            default:
                // What is new draws the player, who would else never leave a screen with a hundred tiles.
                Host.ClickAt(AimAt(controls.MinBy(control => (1 + _timesClicked.GetValueOrDefault(control.Path)) * _random.NextSingle())!, ""));
                break;
        }

        // Sometimes the next click comes before the last one has had its effect.
        Player.Wait(_random.Next(3) == 0 ? 0 : _random.NextSingle());
        SometimesDecideTheBattle();
        _visited.UnionWith(Host.Scenes.AllRoots().Where(root => root.IsActiveInHierarchy).Select(root => root.Scene?.Name).OfType<string>());
        _visited.Add(ScreensSceneGod.Instance?.CurrentScreen?.SceneObject.Name ?? "");
        AssertNoError();
    }

    private void SometimesDecideTheBattle()
    {
        if (Host.Scenes.Active.Find<BattleSceneGod>() is not { IsReady: true, CompletionHandler.IsCompleted: false } battle
            || battle.PlayerCruiser.IsDestroyed || battle.AICruiser.IsDestroyed || ApplicationModel.IsTutorial || _random.Next(3) > 0)
        {
            return;
        }

        bool isVictory = _random.Next(3) > 0;
        _steps.Add($"{(isVictory ? "victory" : "defeat")} in {ApplicationModel.Mode}");

        // The Gauntlet's enemy is out of reach until its waves are over.
        battle.ToggleEnemyGodMode(isInvincible: false);
        (isVictory ? battle.AICruiser : battle.PlayerCruiser).Destroy();
        Player.Wait(_random.Next(5, 12));
    }

    private void GoHome()
    {
        for (int step = 0; !IsHome; step++)
        {
            if (step == MostStepsHome)
                Assert.Fail($"No way home after {LastSteps()}. Offered: {string.Join(", ", Player.FindControls().Select(control => control.Path))}");

            // From a closed battle's menu it takes three steps to give up, and an Escape closes that again.
            if (step % 4 != 3 && WaysHome.Select(Player.FindControl).FirstOrDefault(way => way is not null) is { } way)
                Host.ClickAt(AimAt(way, "home by "));
            else
                Player.Press(KeyCode.Escape);
            Player.Wait(1);
            AssertNoError();
        }
    }

    private Vector2 AimAt(SceneObject control, string how)
    {
        _steps.Add(how + control.Name);
        _timesClicked[control.Path] = _timesClicked.GetValueOrDefault(control.Path) + 1;
        return control.RectTransform!.WorldBounds.Centre;
    }

    private T Pick<T>(IReadOnlyList<T> choices) => choices[_random.Next(choices.Count)];

    private void AssertNoError()
    {
        if (TakeErrors() is [_, ..] errors)
            Assert.Fail($"After {LastSteps()}: {string.Join("\n", errors)}");
    }

    private string LastSteps() => string.Join(", ", _steps.TakeLast(20));
}
