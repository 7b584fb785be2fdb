using Ironwake.Buildables;
using Ironwake.Data;
using Ironwake.Engine;
using Ironwake.PostBattleScreen;
using Ironwake.Scenes.BattleScene;
using Ironwake.UI.Sound;
using Ironwake.Utils;
using Ironwake.Utils.Debugging;
using Ironwake.Utils.Fetchers;
using Ironwake.Utils.Localisation;

namespace Ironwake.Scenes;

/// <summary>The god of the scene that follows a battle and shows what was destroyed in it.</summary>
public abstract class ReckoningSceneGod : PassingSceneGod
{
    public required DestructionScreen Screen { get; init; }

    /// <summary>Presents the battle, whose reward is paid already.</summary>
    protected abstract void PopulateScreen();

    protected override void OnEnabled() => GameHost.Current.QuitRequested += SaveOnQuit;

    protected override void OnDisabled() => GameHost.Current.QuitRequested -= SaveOnQuit;

    protected sealed override void Begin()
    {
        LandingSceneGod.MusicPlayer?.PlayVictoryMusic().Forget("The music of the reckoning");
        PrefabFactory.ClearPool();
        Screen.Initialise(InterfaceSounds.Of(this), Done);
        PopulateScreen();
    }

    private static void SaveOnQuit(QuitRequest request)
    {
        Log.Information($"Lifetime destruction score: {Game.LifetimeDestructionScore}");
        DataProvider.SaveGame();
    }
}

/// <summary>Runs the scene between a battle against the computer and the menus, which shows the reckoning.</summary>
public sealed class DestructionSceneGod : ReckoningSceneGod
{
    protected override void PopulateScreen()
    {
        AdminPanel.LogPvEBattleValues();
        if (BattleReckoning.Last is { } reckoning)
            PopulateScreen(reckoning);
        else
            PopulateScreenFake();
    }

    protected override void Leave()
    {
        if (ApplicationModel.Mode == GameMode.Gauntlet && ApplicationModel.UserWonGauntletRound)
            SceneNavigator.GoToScene(SceneNames.GAUNTLET_INTERSTITIAL_SCENE, stopMusic: false);
        else
            GoToMenus("DestructionSceneGod.Done", stopMusic: false);
    }

    private void PopulateScreen(BattleReckoning reckoning)
    {
        if (LandingSceneGod.Instance is { CoinBattleLevelNum: LandingSceneGod.CoinBattleIsFought } landing)
        {
            ApplicationModel.Mode = GameMode.CoinBattle;
            landing.CoinBattleLevelNum = LandingSceneGod.NoCoinBattle;
        }

        long lifetime = Game.LifetimeDestructionScore;
        Log.Information($"Lifetime destruction score: {lifetime}");
        if (BattleSceneGod.EnemyCruiserSprite is { } cruiser)
            Screen.CruiserCard.Image.Sprite = cruiser;

        Screen.ShowOutcome(reckoning.WasVictory);
        if (ApplicationModel.Mode == GameMode.CoinBattle && reckoning.Taunt is { } taunt)
            Screen.ShowTaunt(taunt);
        if (ApplicationModel.Mode == GameMode.Gauntlet && !reckoning.WasVictory && Game.GauntletRun is { } run)
            Screen.ScreenTitle.Text = string.Format(LocTableCache.ScreensSceneTable.GetString("UI/Destruction/EndOfRun"), run.Round);

        Screen.Present(reckoning.Tally, reckoning.Score, reckoning.Reward, (Math.Min(reckoning.LifetimeScoreBefore, lifetime), lifetime));
    }

    /// <summary>For a scene that was opened without a battle. Nothing is saved.</summary>
    private void PopulateScreenFake()
    {
        const long Lifetime = 10_000;
        DestructionTally tally = new(
            [.. DestructionTally.Types.Select(type => (type == TargetType.Cruiser ? 1L : RandomGenerator.Range(1, 99), Lifetime / RandomGenerator.Range(4, 5)))],
            TimeInS: RandomGenerator.Range(300, 599));
        long score = BattleReward.CalculateScore(tally.TimeInS, tally.Total);
        BattleReward reward = new(BattleReward.CalculateCoins(score), BattleReward.CalculateCredits(tally.Total));

        Screen.Present(tally, score, reward, (Lifetime - tally.Total, Lifetime));
        Screen.ScreenTitle.Text = LocTableCache.ScreensSceneTable.GetString("UI/Destruction/DebugMode");
        Screen.SkipButton.SceneObject.IsActive = false;
    }
}
