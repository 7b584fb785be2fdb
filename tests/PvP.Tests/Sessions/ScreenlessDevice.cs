using Ironwake.Content.Layouts.Screens;
using Ironwake.Data;
using Ironwake.Engine;
using Ironwake.Engine.Network;
using Ironwake.Online;
using Ironwake.PvP.ApplicationLifecycle;
using Ironwake.PvP.Lobbies;
using Ironwake.Scenes;
using Ironwake.UI.ScreensScene.BattleHubScreen;
using Ironwake.Utils;

namespace Ironwake.PvP.Tests.Sessions;

/// <summary>An online game whose matchmaking screens and battle do only what the session needs of them.</summary>
public sealed class ScreenlessDevice : OnlineDevice
{
    public ScreenlessDevice()
    {
        Host.Scenes.Register(SceneNames.PvP_INITIALIZE_SCENE, SessionLayout.AddTo);
        Host.Scenes.Register(SceneNames.PvP_BATTLE_SCENE, _ => { });
    }

    public static PvPBootManager Driver => PvPBootManager.Instance!;

    public static Lobby? Lobby => PvPBootManager.Instance?.LobbyServiceFacade.CurrentNimbusLobby;

    public StandInScreen Screen { get; private set; } = null!;

    public bool IsInBattle => Host.Scenes.Active.Name == SceneNames.PvP_BATTLE_SCENE && NetSession.Current is { ConnectedClients.Count: 2 };

    /// <summary>In the hub, with nothing left of the match.</summary>
    public bool IsHome => IsInMenus && ScreensSceneGod.Instance!.HubScreen.IsRunning && NetSession.Current is null && MatchmakingScreens.Open is null
        && !MatchmakingScreenController.MatchmakingFailed && !ArenaSelectPanelScreenController.PrivateMatch
        && !Host.Scenes.LoadedScenes.Any(scene => scene.Name.Contains("PvP"));

    public static string Message => ScreensSceneGod.Instance!.MessageBox is { Panel.IsActive: true } box ? box.Label.Text : "";

    public async Task SearchAsync()
    {
        await OpenAsync(isPrivate: false);
        await Driver.TryJoinLobby();
    }

    public async Task HostPrivatelyAsync()
    {
        await OpenAsync(isPrivate: true);
        if (await Driver.CreateLobby($"{DataProvider.GameModel.GameMap}", isPrivate: true) is not null)
            Screen.StartLobbyLoop();
    }

    public async Task JoinAsync(string code)
    {
        await OpenAsync(isPrivate: true);
        if (await Driver.JoinLobbyByCode(code) is not null)
            Screen.StartLobbyLoop();
        else
            Screen.IsRefused = true;
    }

    public async Task OpenAsync(bool isPrivate)
    {
        ScreensSceneGod.Instance!.MessageBox.HideMessage();
        Screen = Host.Scenes.Persistent.Create("Screen").AddComponent(new StandInScreen());
        Host.Scenes.SetActive(await Host.Scenes.LoadAsync(SceneNames.PvP_INITIALIZE_SCENE, SceneLoadMode.OnTop));
        ApplicationController.Instance!.InitialiseServices();
        (ArenaSelectPanelScreenController.PrivateMatch, ArenaSelectPanelScreenController.LatencyCheck) = (isPrivate, null);
        if (isPrivate)
            MatchmakingScreens.Private = Screen;
        else
            MatchmakingScreens.Public = Screen;
    }

    public sealed class StandInScreen : SceneComponent, IPublicMatchmakingScreen
    {
        private bool _isWatchingLobby;

        public MMStatus? Status { get; private set; }

        public bool IsRefused { get; set; }

        /// <summary>It stays in the lobby, and never connects.</summary>
        public bool IsStuck { get; set; }

        public bool IsGameStarted { get; private set; }

        public bool IsCancelled => false;

        public ConnectionQuality ConnectionQuality { get; set; }

        public void SetMMStatus(MMStatus status) => Status = status;

        public void SetFoundVictimString()
        {
            Status = MMStatus.LOADING_ASSETS;
            Driver.ConnectionManager.LockLobby();
        }

        public void StartLobbyLoop()
        {
            Driver.LobbyServiceFacade.BeginTracking();
            _isWatchingLobby = true;
        }

        public void FailedMatchmaking(string reason) => MatchmakingExit.Leave();

        public void ShowBadInternetMessageBox() => MatchmakingExit.Leave("too slow");

        protected override void OnFrame()
        {
            bool isPrivate = ArenaSelectPanelScreenController.PrivateMatch;
            if (!_isWatchingLobby || IsGameStarted || IsStuck || Lobby is not { Players.Count: 2 } lobby || !isPrivate && !Driver.IsLocalUserHost
                || !Driver.IsLocalUserHost && lobby.GetValue(LobbyKeys.RelayJoinCode) is null)
            {
                return;
            }

            IsGameStarted = true;
            if (!isPrivate)
                NetSession.Current!.Scenes!.Load(SceneNames.PvP_BATTLE_SCENE);
            else if (Driver.IsLocalUserHost)
                Driver.ConnectionManager.StartHostLobby(DataProvider.GameModel.PlayerName);
            else
                Driver.ConnectionManager.StartClientLobby(DataProvider.GameModel.PlayerName);
        }
    }
}
