using Ironwake.Data;
using Ironwake.Data.Models.Gauntlet;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.Gauntlet;
using Ironwake.PvP;
using Ironwake.Scenes;
using Ironwake.UI.Sound.Players;
using Ironwake.Utils;
using Ironwake.Utils.Localisation;

namespace Ironwake.UI.ScreensScene.BattleHubScreen;

// The cards of the battles, and which buttons can be used.
public sealed partial class BattleHubScreensController
{
    public required CanvasGroupButton ContinueButton { get; init; }

    public required ContinueCard ContinueCard { get; init; }

    public required CanvasGroupButton LevelsButton { get; init; }

    public required CanvasGroupButton SkirmishButton { get; init; }

    public required CanvasGroupButton GauntletButton { get; init; }

    public required GauntletResumePrompt GauntletPrompt { get; init; }

    /// <summary>The public online battle.</summary>
    public required CanvasGroupButton BattleButton { get; init; }

    public required CanvasGroupButton CoinBattleButton { get; init; }

    public required CanvasGroupButton PrivateMatchButton { get; init; }

    public required CoinBattleScreenController CoinBattleController { get; init; }

    public required LocalisedText TitleOfBattleButton { get; init; }

    /// <summary>Says that the server takes no battles.</summary>
    public required SceneObject ServerStatusPanel { get; init; }

    public required SceneObject OfflinePlayOnly { get; init; }

    public required SceneObject UntrustedServer { get; init; }

    public required SceneObject UpdateForPVP { get; init; }

    /// <summary>Turn on the buttons that wait for the sign-in, for as long as that is being tried.</summary>
    public required IReadOnlyList<SceneObject> LoadingSpinners { get; init; }

    public bool CanBattleOnline => _screensSceneGod is { IsUpdateRequired: false, ServerStatus: true, OnlineBootstrapSucceeded: true };

    public void ShowOnlineStatus(OnlinePlayStatus status)
    {
        OfflinePlayOnly.IsActive = status == OnlinePlayStatus.Offline;
        UntrustedServer.IsActive = status == OnlinePlayStatus.Untrusted;
        UpdateForPVP.IsActive = status == OnlinePlayStatus.UpdateRequired;
        ServerStatusPanel.IsActive = status == OnlinePlayStatus.ServerDown;
        TitleOfBattleButton.Key = status switch
        {
            OnlinePlayStatus.Offline or OnlinePlayStatus.Untrusted or OnlinePlayStatus.UpdateRequired => "ZududiZozo",
            OnlinePlayStatus.ServerDown => "CoinBattleDescription",
            OnlinePlayStatus.Available => "BattleOnline",
            _ => throw new ArgumentOutOfRangeException(nameof(status), status, null),
        };
    }

    public void Continue()
    {
        Log.Information($"[BattleHub] Last battle: {DataProvider.GameModel.LastBattleResult}");
        _screensSceneGod.GoToCampaignLevel(DataProvider.LockedInfo.NextLevel);
    }

    public void GoToLevelsScreen()
    {
        ApplicationModel.Mode = GameMode.Campaign;
        _screensSceneGod.GoToLevelsScreen();
    }

    public void GoToSkirmishScreen()
    {
        ApplicationModel.Mode = GameMode.Skirmish;
        _screensSceneGod.GoToSkirmishScreen();
    }

    public void GoToGauntlet()
    {
        if (DataProvider.GameModel.GauntletRun is { RunInProgress: true } run)
            GauntletPrompt.Show(run);
        else
            StartNewGauntletRun();
    }

    public void GotoCoinBattle()
    {
        ApplicationModel.Mode = GameMode.CoinBattle;
        CoinBattleController.Battle();
    }

    /// <summary>An outdated game is sent to the store; without a server the computer is the opponent.</summary>
    public void GotoPvPMode()
    {
        if (_screensSceneGod.IsUpdateRequired)
        {
            Log.Information($"[BattleHub] Online battles need version {_screensSceneGod.RequiredVer}.");
            if (WebAddresses.Current.Store is { Length: > 0 } store)
                GameHost.Current.Window.OpenLink(store);
        }
        else if (CanBattleOnline)
        {
            ApplicationModel.Mode = GameMode.PvP_1VS1;
            MatchmakingScreenController.CoinBattleRequested = false;
            OpenArenas();
        }
        else
        {
            GotoCoinBattle();
        }
    }

    public void ShowPrivateMatchPanel()
    {
        if (PrivateMatchmakingController.Instance is not null)
            return;

        Log.Information("[BattleHub] Opening the private match.");
        SceneNavigator.GoToScene(SceneNames.PRIVATE_PVP_INITIALIZER_SCENE, stopMusic: true);
    }

    /// <summary>Setting it anew would forget the pointer that rests on the button.</summary>
    private static void Gate(CanvasGroupButton button, bool isEnabled)
    {
        if (button.Enabled != isEnabled)
            button.Enabled = isEnabled;
    }

    private void StartNewGauntletRun() => _screensSceneGod.LoadGauntletBattleScene(GauntletConstants.DefaultExoIndex, round: 1);

    private void GateButtons()
    {
        if (!IsInitialised)
            return;

        bool isOnline = _screensSceneGod.OnlineBootstrapSucceeded;
        bool hasShop = DataProvider.GameModel.HasSyncdShop;
        Gate(ShopButton, hasShop);
        Gate(LeaderboardButton, hasShop && isOnline);

        // Before the server has said whether it takes battles, the click would lead to the computer.
        Gate(BattleButton, isOnline && _screensSceneGod is { ServerStatus: true } or { RequiredVer: not null });
        for (int i = 0; i < LoadingSpinners.Count; i++)
            LoadingSpinners[i].IsActive = !isOnline && !_screensSceneGod.OnlineBootstrapAttempted;
    }
}

/// <summary>What the hub knows about online battles.</summary>
public enum OnlinePlayStatus
{
    /// <summary>Nobody is signed in, or not yet.</summary>
    Offline,

    /// <summary>Whoever answers can't prove to be the server that was named.</summary>
    Untrusted,

    /// <summary>The server wants a newer version of the game.</summary>
    UpdateRequired,

    /// <summary>The server answers, but takes no battles.</summary>
    ServerDown,

    Available,
}

/// <summary>Shows which level of the campaign comes next, and against whom.</summary>
public sealed class ContinueCard : SceneComponent
{
    public required Label Subtitle { get; init; }

    public required Image EnemyPortrait { get; init; }

    public required IScenery Scenery { get; init; }

    public required IHullPicture EnemyHull { get; init; }

    public void Show(int levelNum)
    {
        Level level = StaticData.Levels[levelNum - 1];
        string enemyName = LocTableCache.StoryTable.GetString(StaticData.LevelTrashTalk[levelNum].EnemyNameKey);
        Subtitle.Text = string.Format(LocTableCache.ScreensSceneTable.GetString("ContinueCampaignDescription"), levelNum, enemyName);
        EnemyPortrait.Sprite = CaptainPortraits.Of(level.Captain);
        Scenery.ShowSky(level.SkyMaterialName, StaticData.LevelBackgrounds[levelNum].SpriteName);
        EnemyHull.Show(level.Hull);
    }
}

/// <summary>Asks whether the stored Gauntlet run is to go on, or to make way for a new one.</summary>
public sealed class GauntletResumePrompt : SceneComponent
{
    public required Label Summary { get; init; }

    public required CanvasGroupButton ResumeButton { get; init; }

    public required CanvasGroupButton NewRunButton { get; init; }

    public required CanvasGroupButton CloseButton { get; init; }

    public void Initialise(SingleSoundPlayer soundPlayer, Action resume, Action startNewRun)
    {
        ResumeButton.Initialise(soundPlayer, Hide + resume);
        NewRunButton.Initialise(soundPlayer, Hide + startNewRun);
        CloseButton.Initialise(soundPlayer, Hide);
    }

    public void Show(GauntletRunModel run)
    {
        Summary.Text = string.Format(
            LocTableCache.ScreensSceneTable.GetString("UI/BattleHub/GauntletPrompt/Summary"),
            DisplayCatalogProvider.GetHullLocalizedName(run.PlayerHull ?? GauntletConstants.StartingHull),
            run.Round);
        SceneObject.IsActive = true;
    }

    private void Hide() => SceneObject.IsActive = false;
}
