using Ironwake.Data;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.Engine.Sound;
using Ironwake.PvP.ApplicationLifecycle;
using Ironwake.PvP.Matchplay;
using Ironwake.Scenes;
using Ironwake.UI.Music;
using Ironwake.UI.ScreensScene;
using Ironwake.UI.Sound;
using Ironwake.UI.Sound.Players;
using Ironwake.Utils.PlatformAbstractions.Audio;

namespace Ironwake.PvP;

/// <summary>
/// What the public and the private matchmaking screen have in common. Such a screen outlives its scene: it covers the
/// menus, and then the battle until both players are ready. Every other way out is <see cref="MatchmakingExit.Leave"/>.
/// </summary>
public abstract class MatchScreen : ScreenController, IMatchmakingScreen
{
    private MusicVolumeAudioSource? _musicSource;
    private MusicPlayer? _music;
    private bool _showsMatch;

    /// <summary>The open one of the two.</summary>
    public static MatchScreen? Current => MatchmakingScreens.Open as MatchScreen;

    public required MatchStage Stage { get; init; }

    public required PvPMessageBox MessageBox { get; init; }

    /// <summary>There is an opponent, and the player can no longer turn back.</summary>
    public bool IsGameStarted { get; private set; }

    /// <summary>The screen is on its way out.</summary>
    public bool IsCancelled { get; private set; }

    /// <summary>For buttons that close this screen: the menus beneath are still there when the click is heard.</summary>
    protected SingleSoundPlayer LeavingSounds => InterfaceSounds.Of((SceneComponent?)ScreensSceneGod.Instance ?? this);

    public ConnectionQuality ConnectionQuality { set => Stage.ShowQuality(value); }

    /// <summary>Ends the music of this screen and that of the menus.</summary>
    public static void StopAllMatchmakingAudio()
    {
        Current?._music?.Stop();
        LandingSceneGod.MusicPlayer?.Stop();
    }

    /// <summary>For the battle, when both players are ready.</summary>
    public virtual void FoundCompetitor() => ShowMatchIfKnown();

    public void DisableAllAnimatedStageObjects() => SceneObject.IsActive = false;

    public void FailedMatchmaking(string reason)
    {
        if (IsCancelled)
        {
            Log.Information("PVP: FailedMatchmaking - already in progress, ignoring re-entrance");
            return;
        }

        Log.Error("PVP: ===== MATCHMAKING FAILED =====");
        Log.Error($"PVP: Failure Reason: {reason}");
        Log.Information($"PVP: {DescribeState()}");
        Leave();
    }

    public void ShowBadInternetMessageBox() => MessageBox.ShowMessage(MatchmakingMessages.BadInternet, () =>
    {
        MessageBox.HideMessage();
        FailedMatchmaking("Unknown");
    });

    /// <summary>Gives up, as long as there is no opponent. Who chooses that needs no message.</summary>
    public override void Cancel()
    {
        if (!IsGameStarted)
            Leave(message: "");
    }

    /// <param name="message">For the hub, in place of the pending one.</param>
    protected void Leave(string? message = null)
    {
        if (IsCancelled)
            return;

        IsCancelled = true;
        StopAllMatchmakingAudio();
        MatchmakingExit.Leave(message);
    }

    /// <summary>What both do first. Returns the driver of the session that it has made.</summary>
    protected PvPBootManager? Open(int arenaIndex)
    {
        GameHost.Current.Scenes.Keep(SceneObject);
        SceneObject.AddComponent(new EscapeHandler(Cancel));
        ScreensSceneGod.Instance?.HideCurrentScreen();
        MatchmakingScreenController.ClearPendingPostMatchmakingMessage();
        Stage.Open(arenaIndex);

        LandingSceneGod.MusicPlayer?.Stop();
        _musicSource = new MusicVolumeAudioSource(new AudioSourceIW(SceneObject.AddComponent<SoundSource>()), DataProvider.SettingsManager);
        _music = new MusicPlayer(new SingleSoundPlayer(_musicSource));
        SetGameStarted(false);

        if (ApplicationController.Instance is { } application)
            application.InitialiseServices();
        else
            Log.Error("ApplicationController.Instance is NULL");
        return PvPBootManager.Instance;
    }

    /// <summary>The screen may be drawn once before its first frame.</summary>
    protected override void OnCreated() => Stage.SetArenaBackground(DataProvider.GameModel.GameMap);

    /// <summary>Plays and shows that there is an opponent, or that there is none after all.</summary>
    protected virtual void SetGameStarted(bool isStarted)
    {
        IsGameStarted = isStarted;
        _music?.PlayMusic(isStarted ? SoundKeys.Music.OpponentFound : SoundKeys.Music.Matchmaking, loop: !isStarted).Forget("The matchmaking music");
        if (isStarted)
            Stage.Cheer();
    }

    protected override void OnFrame()
    {
        if (IsGameStarted && !_showsMatch)
            ShowMatchIfKnown();
    }

    protected override void OnGone() => _musicSource?.DisposeManagedState();

    private static string DescribeState() => PvPBootManager.Instance is not { } driver
        ? "There is no session"
        : $"Listening={driver.ConnectionManager.NetworkManager.IsListening}, Server={driver.ConnectionManager.NetworkManager.IsServer}, "
            + $"ConnectedClients={driver.ConnectionManager.NetworkManager.ConnectedClients.Count}, Lobby="
            + (driver.LobbyServiceFacade.CurrentNimbusLobby is { } lobby
                ? $"{lobby.Id} {lobby.Players.Count}/{lobby.MaxPlayers}, RelayJoinCode={driver.LocalLobby.RelayJoinCode ?? "NULL"}"
                : "none");

    /// <summary>The record names both players from the guest's admission on, so they see each other while the battle loads.</summary>
    private void ShowMatchIfKnown()
    {
        if (SynchedServerData.Instance is not { } record || record.PlayerB.ClientNetworkId.Value == 0)
            return;

        _showsMatch = true;
        Stage.ShowMatch(record);
    }
}
