using Ironwake.Engine;
using Ironwake.Engine.Input;
using Ironwake.Engine.Interface;
using Ironwake.Scenes;
using Ironwake.Utils;

namespace Ironwake.Content.Tests.Menus;

/// <summary>Clicks and presses through all menus at random. Battles end at once, and any error in the log fails the test.</summary>
public sealed class RandomPlayerTests : MenusFixture
{
    private const int NumOfWalks = 20;
    private const int StepsOfAWalk = 50;
    private const int MostStepsHome = 30;

    private static readonly KeyCode[] Keys = [KeyCode.Escape, KeyCode.Escape, KeyCode.Return, KeyCode.Space];

    /// <summary>Where Escape doesn't lead on, one of these does.</summary>
    private static readonly string[] WaysHome = ["OkButton", "HomeButton", "ContinueButton", "NextButton"];

    private readonly List<string> _steps = [];

    private static bool IsHome => ScreensSceneGod.Instance is { HomeScreen.SceneObject.IsActive: true } && SceneNavigator.Destination is null;

    [Theory]
    [InlineData(1, 0)]
    [InlineData(2, 17)]
    public void ThereIsNeverAnErrorAndAlwaysAWayHome(int seed, int numOfLevelsCompleted)
    {
        foreach (string battle in (string[])[SceneNames.BATTLE_SCENE, SceneNames.PvP_INITIALIZE_SCENE, SceneNames.PRIVATE_PVP_INITIALIZER_SCENE])
            StandInFor(battle, () => SceneNavigator.GoToScene(SceneNames.SCREENS_SCENE, stopMusic: true));
        if (numOfLevelsCompleted > 0)
            CompleteLevels(numOfLevelsCompleted);
        Random random = new(seed);
        RandomGenerator.Seed(seed);
        StartGame();

        for (int walk = 0; walk < NumOfWalks; walk++)
        {
            for (int step = 0; step < StepsOfAWalk; step++)
                Step(random);
            GoHome();
        }
    }

    private void Step(Random random)
    {
        List<SceneObject> controls = Player.FindControls().FindAll(control => control.Name != "QuitButton");
        if (controls.Count == 0 || random.Next(6) == 0)
        {
            KeyCode key = Keys[random.Next(Keys.Length)];
            _steps.Add($"{key}");
            Player.Press(key);
        }
        else
        {
            SceneObject control = controls[random.Next(controls.Count)];
            _steps.Add(control.Name);
            PointerRouter.Click(control);
        }

        // Sometimes the next click comes before the last one has had its effect.
        for (int frames = random.Next(1, 12); frames > 0; frames--)
            Host.Advance();
        Assert.True(TakeErrors() is var errors && errors.Length == 0, $"After {LastSteps()}: {string.Join("\n", errors)}");
    }

    private void GoHome()
    {
        for (int step = 0; !IsHome; step++)
        {
            Assert.True(step < MostStepsHome, $"No way home from {ScreensSceneGod.Instance?.CurrentScreen} after {LastSteps()}");
            Player.Press(KeyCode.Escape);
            Run(0.3f);
            if (!IsHome && WaysHome.FirstOrDefault(Player.CanClick) is { } way)
                Player.Click(way);
        }
    }

    private string LastSteps() => string.Join(", ", _steps.TakeLast(12));
}
