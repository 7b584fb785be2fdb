using Ironwake.Data;
using Ironwake.Engine;
using Ironwake.Engine.Network;
using Ironwake.PvP.Matchplay;
using Ironwake.Scenes;
using Ironwake.UI.ScreensScene.BattleHubScreen;

namespace Ironwake.PvP.ConnectionManagement.States;

/// <summary>A host that gets its relay and starts its session. Approving itself, it makes the match record.</summary>
public sealed class StartingHostState(ConnectionManager manager) : OnlineState(manager)
{
    public override void Enter()
    {
        MatchmakingScreens.Public?.SetMMStatus(MMStatus.CONNECTING);
        if (ArenaSelectPanelScreenController.PrivateMatch)
            Manager.WatchMatchStart();
        StartHost().Forget("Starting the host");
    }

    public override void OnServerStarted() => Manager.ChangeState(Manager.Hosting);

    public override void OnClientDisconnect(ulong clientId)
    {
        if (clientId == Session.LocalClientId)
            StartHostFailed();
    }

    /// <summary>The session asks for the host's own player only, before it hears any guest.</summary>
    public override void ApprovalCheck(ApprovalRequest request, ApprovalResponse response) => ApproveOwnPlayer(request, response);

    internal static void ApproveOwnPlayer(ApprovalRequest request, ApprovalResponse response)
    {
        if (ConnectionPayload.TryRead(request) is not { } payload)
            return;

        int arena = DataProvider.GameModel.GameMap;
        SynchedServerData record = SynchedServerData.Create();
        record.Map.Value = Enum.IsDefined((Map)arena) ? (Map)arena : default;
        Log.Information($"PVP: HOST synced map (Map={record.Map.Value}, Arena={arena})");
        PvPBootManager.Instance?.PlayerA = payload;
        response.Approved = response.CreatePlayerObject = true;
    }

    private static void ShowNetworkError()
    {
        if (LandingSceneGod.Instance is { } landing)
        {
            landing.MessageBox.ShowMessage(MatchmakingMessages.NetworkError, autoHide: true);
        }
        else if (MatchmakingScreens.Private is { } screen)
        {
            Log.Information("PVP: HOST showing connection error in PrivateMatchmakingController");
            screen.ShowBadInternetMessageBox();
        }
        else
        {
            Log.Error("PVP: HOST no message box available for error display");
        }
    }

    private async Task StartHost()
    {
        CancellationToken left = Manager.UntilStateLeft;
        try
        {
            Log.Information("PVP: HOST StartHost - before SetupHostConnectionAsync");
            await Manager.Method.SetupHostConnectionAsync();
            left.ThrowIfCancellationRequested();
            StartSession();
        }
        catch (Exception exception)
        {
            if (left.IsCancellationRequested)
                return;

            Log.Error($"PVP: HOST failed to start (Error={exception.Message})");
            ShowNetworkError();
            StartHostFailed(message: "");
        }
    }

    private void StartSession()
    {
        bool isPrivate = ArenaSelectPanelScreenController.PrivateMatch;
        Log.Information($"PVP: HOST relay configured, Private={isPrivate}) - preparing NetworkManager");
        Manager.InitialiseTemplates("HOST");
        Session.Config.SceneManagement = true;
        Log.Information($"PVP: HOST EnableSceneManagement=true, SceneManager={(Session.Scenes is null ? "NULL (normal before StartHost)" : "EXISTS")}");
        Log.Information($"PVP: HOST starting NetworkManager (SceneManagement=true, Private={isPrivate})");
        if (!Session.StartHost())
        {
            Log.Error("PVP: HOST StartHost returned FALSE - startup failed");
            StartHostFailed();
            return;
        }

        Log.Information($"PVP: HOST NetworkManager.StartHost returned true - SceneManager={(Session.Scenes is null ? "STILL NULL - BUG" : "NOW EXISTS")}");
        Log.Information(
            $"PVP: HOST StartHost complete - IsListening={Session.IsListening}, IsServer={Session.IsServer}, IsClient={Session.IsClient}, "
            + $"LocalClientId={Session.LocalClientId}, ConnectedClients={Session.ConnectedClients.Count}");
    }

    /// <summary>Nobody would try again, so a public search ends too.</summary>
    /// <param name="message">For the hub, in place of the usual one.</param>
    private void StartHostFailed(string? message = null)
    {
        MatchmakingScreenController.PendingPostMatchmakingMessage = message ?? MatchmakingMessages.NetworkError;
        Manager.ChangeState(Manager.Offline);
        MatchmakingScreens.Fail("The host could not start");
    }
}
