using Ironwake.Engine;
using Ironwake.UI.ScreensScene.BattleHubScreen;

namespace Ironwake.PvP.ConnectionManagement.States;

/// <summary>A guest on its way to the host. If it doesn't get there, a public search goes on, and a private match fails.</summary>
public class ClientConnectingState(ConnectionManager manager) : OnlineState(manager)
{
    private static readonly TimeSpan PauseBeforeNextSearch = TimeSpan.FromMilliseconds(500);

    private string LobbyText =>
        $"LobbyId={Lobbies.CurrentNimbusLobby?.Id ?? "NULL"}, LobbyCode={Lobbies.CurrentNimbusLobby?.LobbyCode ?? "NULL"}, "
        + $"LocalRelay={Manager.LocalLobby.RelayJoinCode ?? "NULL"}";

    public override void Enter()
    {
        MatchmakingScreens.Public?.SetMMStatus(MMStatus.CONNECTING);
        ConnectClientAsync().Forget("Connecting to the host");
    }

    public override void OnClientConnected(ulong clientId)
    {
        Log.Information("PVP: CLIENT connected, switching to ClientConnectedState");
        Manager.ChangeState(Manager.ClientConnected);
    }

    public override void OnClientDisconnect(ulong clientId)
    {
        Log.Warning($"PVP: CLIENT connection rejected/failed (clientId={clientId}, WasConnected={false})");
        Log.Information("PVP: Connection rejected before match started - retrying with next lobby");
        HandleConnectionRejectionAsync().Forget("Searching again");
    }

    public override void OnTransportFailure()
    {
        Log.Error("PVP: CLIENT transport layer failed");
        base.OnTransportFailure();
    }

    protected async Task ConnectClientAsync()
    {
        CancellationToken left = Manager.UntilStateLeft;
        AttemptLog log = new();
        try
        {
            log.Information($"ConnectClientAsync start ({LobbyText})");
            log.Information("before SetupClientConnectionAsync");
            await Manager.Method.SetupClientConnectionAsync();
            left.ThrowIfCancellationRequested();
            log.Information("after SetupClientConnectionAsync");
            Manager.InitialiseTemplates("CLIENT");

            string? relayCode = Manager.LocalLobby.RelayJoinCode;
            log.Information($"relay configured (RelayCode={relayCode}, Private={ArenaSelectPanelScreenController.PrivateMatch}) - starting NetworkManager");
            log.Information($"NetworkManager state pre-StartClient ({RolesText})");
            if (!Session.StartClient())
                throw new InvalidOperationException("NetworkManager StartClient returned false");
            log.Information($"StartClient invoked (RelayCode={relayCode}, elapsedMs={log.ElapsedMs})");
        }
        catch (Exception exception)
        {
            if (left.IsCancellationRequested)
                return;

            log.Warning($"connect setup failed ({LobbyText}, ExceptionType={exception.GetType().Name}, Error={exception.Message}, elapsedMs={log.ElapsedMs})");
            log.Warning($"NetworkManager state on failure ({RolesText})");
            Log.Information("PVP: Connection setup failed - retrying with next lobby or hosting");
            await HandleConnectionRejectionAsync();
        }
    }

    private async Task HandleConnectionRejectionAsync()
    {
        CancellationToken left = Manager.UntilStateLeft;
        if (Lobbies.CurrentNimbusLobby is { } lobby)
        {
            Log.Information($"PVP: Leaving lobby after rejection (LobbyId={lobby.Id})");
            await Lobbies.EndTracking();
        }

        if (left.IsCancellationRequested)
            return;

        bool searchesOn = MatchmakingScreens.IsSearching && !ArenaSelectPanelScreenController.PrivateMatch;
        if (!searchesOn)
            MatchmakingScreenController.PendingPostMatchmakingMessage = MatchmakingMessages.NetworkError;
        Manager.ChangeState(Manager.Offline);
        if (!searchesOn)
            return;

        CancellationToken ended = Lobbies.UntilEnded;
        Log.Information("PVP: CONNECTION REJECTED - retrying TryJoinLobby to find another match or host our own");
        await GameHost.Current.Delay(PauseBeforeNextSearch);
        if (ended.IsCancellationRequested || !MatchmakingScreens.IsSearching)
            return;

        if (PvPBootManager.Instance is { } driver)
            await driver.TryJoinLobby();
        else
            Log.Error("PVP: Cannot retry - PvPBootManager.Instance is null");
    }
}
