using Ironwake.Engine;
using Ironwake.Engine.Network;
using Ironwake.Scenes;
using Ironwake.UI.ScreensScene.BattleHubScreen;
using Ironwake.Utils;

namespace Ironwake.PvP.Battle;

// The battle stays covered until both devices have set it up.
public sealed partial class PvPBattleSceneGodClient
{
    private const float ReadyPollInS = 0.1f;
    private const int PollsBetweenReports = 20;
    private const int PollsUntilWarning = 300;
    private const int PollsUntilGivingUp = 350;

    private bool _isSetUp;

    /// <summary>True from the end of the countdown.</summary>
    public bool IsStartedPvP { get; private set; }

    private static int NumOfClients => NetSession.Current?.ConnectedClients.Count ?? 0;

    private string Readiness =>
        $"ConnectedClients={NumOfClients}, PlayerAReady={_record.PlayerA.ReadyForBattle.Value}, PlayerBReady={_record.PlayerB.ReadyForBattle.Value}";

    private void ReportReady()
    {
        _isSetUp = true;
        _record.ReportLocalClientReadyForBattle();
        Log.Information($"PVP: Reported local battle-ready (clientId={NetSession.Current?.LocalClientId}, team={Team})");
    }

    /// <summary>It runs from the scene's start, so it also ends a set-up that has failed or that waits in vain.</summary>
    private IEnumerator<Wait> WaitForBothPlayers()
    {
        for (int poll = 0; !(_isSetUp && _record.AreBothPlayersReadyForBattle() && NumOfClients > 1); poll++)
        {
            if (_isSetUp && _record.IsSpawned && poll % PollsBetweenReports == 0)
                _record.ReportLocalClientReadyForBattle();
            if (poll == PollsUntilWarning)
                Log.Warning($"iLoadedPvPScene delayed past {poll * ReadyPollInS:F0}s - continuing to wait for readiness. {Readiness}");
            if (poll == PollsUntilGivingUp)
            {
                GiveUpLoading($"Loading assets timeout after {poll * ReadyPollInS:F1}s - {Readiness}");
                yield break;
            }

            yield return Wait.Seconds(ReadyPollInS);
        }

        Log.Information($"PVP: wait loop DONE - {Readiness}");
        BeginCountdown();
    }

    private void GiveUpLoading(string reason)
    {
        Log.Error($"PVP: {reason}");
        MatchmakingScreens.Fail(reason, MatchmakingMessages.CouldNotLoadArena);
    }

    private void BeginCountdown()
    {
        MatchScreen.Current?.FoundCompetitor();
        MatchScreen.StopAllMatchmakingAudio();
        MatchScreen.Current?.DisableAllAnimatedStageObjects();
        SceneNavigator.SceneLoaded(
            ArenaSelectPanelScreenController.PrivateMatch ? SceneNames.PRIVATE_PVP_INITIALIZER_SCENE : SceneNames.PvP_INITIALIZE_SCENE);
        PvPBootManager.Instance?.LobbyServiceFacade.PauseTracking();
        OpenBattle();
        CallAfter(COUNTDOWN_DURATION, EndCountdown);
    }

    private void EndCountdown()
    {
        Log.Information("PVP: Countdown complete - gameplay started!");
        IsStartedPvP = true;
        MatchmakingScreens.Close();
    }
}
