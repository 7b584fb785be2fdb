using Ironwake.Content.Layouts;
using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Data.Settings;
using Ironwake.Engine;
using Ironwake.Engine.Interface.Driving;
using Ironwake.Online;
using Ironwake.Scenes;
using Ironwake.UI.Loading;

namespace Ironwake.Content.Tests.Menus;

/// <summary>The whole game from its entry scene on, with a player at the controls. Change <see cref="Game"/>, then start.</summary>
public abstract class MenusFixture : ContentFixture
{
    protected MenusFixture(bool isDrawn = false) : base(isDrawn)
    {
        DataProvider.Initialise();
        Player = new ScreenDriver(Host);
    }

    protected static GameModel Game => DataProvider.GameModel;

    protected static ScreensSceneGod Menus => ScreensSceneGod.Instance ?? throw new InvalidOperationException("The menus aren't loaded.");

    protected ScreenDriver Player { get; }

    public override void Dispose()
    {
        try
        {
            base.Dispose();
        }
        finally
        {
            OnlineServices.Reset();
        }
    }

    /// <summary>Makes the saved game that of a player who has won so many levels.</summary>
    protected static void CompleteLevels(int numOfLevels)
    {
        Game.HasAttemptedTutorial = true;
        for (int level = 1; level <= numOfLevels; level++)
            Game.AddCompletedLevel(new CompletedLevel(level, Difficulty.Hard));
        Game.LastBattleResult = new BattleResult(numOfLevels, WasVictory: true);
    }

    /// <summary>Returns when the menus show their first screen.</summary>
    protected void StartGame()
    {
        Host.TakeMainThread();
        Host.Scenes.LoadAsync(GameScenes.First).Forget("The game");
        WaitForMenus();
    }

    /// <summary>Ends the game without a last save, and starts it again from what is on the disk.</summary>
    protected void RestartGame()
    {
        CutPower();
        StartGame();
    }

    /// <summary>Ends the game without a last save, and reads what is on the disk.</summary>
    protected void CutPower()
    {
        Host.TakeMainThread();
        foreach (SceneObject root in Host.Scenes.AllRoots().ToList())
            root.DestroyNow();
        SceneNavigator.Reset();
        DataProvider.Initialise();
    }

    /// <summary>Puts a scene that only reports itself loaded in the place of one that the test isn't about.</summary>
    /// <param name="then">What it does next.</param>
    protected void StandInFor(string sceneName, Action? then = null) =>
        Host.Scenes.Register(sceneName, scene => scene.Create("StandIn").AddComponent(new StandIn(then)));

    protected void WaitForMenus() => RunUntil(() => ScreensSceneGod.IsFullyLoadedForAutoQuit && SceneNavigator.Destination is null, seconds: 20);

    protected void WaitForScene(string sceneName) => RunUntil(
        () => Host.Scenes.FindLoaded(sceneName) is not null && SceneNavigator.Destination is null && LoadingScreenController.Instance is null,
        seconds: 20,
        what: $"in {sceneName}");

    private sealed class StandIn(Action? then) : SceneComponent
    {
        protected override void OnFirstFrame()
        {
            SceneNavigator.SceneLoaded(SceneObject.Scene!.Name);
            then?.Invoke();
        }
    }
}
