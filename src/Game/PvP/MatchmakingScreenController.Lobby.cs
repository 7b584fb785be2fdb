using Ironwake.Data;
using Ironwake.Engine;
using Ironwake.Engine.Network;
using Ironwake.PvP.ConnectionManagement;
using Ironwake.PvP.Lobbies;
using Ironwake.Utils;

namespace Ironwake.PvP;

// The host's wait: for a second player in the lobby, and then for that player's connection.
public sealed partial class MatchmakingScreenController
{
    private const float LobbyPollIntervalInS = 0.1f;
    private const float LongestHandshakeInS = 8;

    /// <summary>For a guest with whom a match has come to nothing lately.</summary>
    private const float ShortHandshakeInS = 3;

    private const float RelayRefreshIntervalInS = 50;

    public void StartLobbyLoop()
    {
        if (PvPBootManager.Instance is { LobbyServiceFacade.CurrentNimbusLobby: not null } driver)
            StartRoutine(LobbyLoop(driver));
    }

    /// <summary>Moves a waiting host to a new relay now and then, for relays that forget an idle one. Ours don't.</summary>
    public void StartRelayRefreshLoop() => StartRoutine(RelayRefreshLoop());

    private static async Task RefreshRelayAsync(ConnectionManager connections)
    {
        string step = "Relay refresh";
        try
        {
            await connections.SetupRelayForMatchmaking(DataProvider.GameModel.PlayerName, forceNew: true);
            step = "Server rebind";
            if (connections.NetworkManager.IsServer)
                await connections.RebindServerToNewRelay(DataProvider.GameModel.PlayerName);
        }
        catch (Exception exception)
        {
            Log.Error($"PVP: {step} failed: {exception.Message}");
        }
    }

    /// <summary>Until somebody is connected, the menus stay, and the player can leave. A guest who doesn't connect is sent away.</summary>
    private IEnumerator<Wait> LobbyLoop(PvPBootManager driver)
    {
        (NetSession session, LobbyServiceFacade lobbies) = (driver.ConnectionManager.NetworkManager, driver.LobbyServiceFacade);
        CancellationToken ended = lobbies.UntilEnded;
        string? lastGuest = null;
        (float foundAt, float patienceInS) = (0, 0);
        while (true)
        {
            yield return Wait.Seconds(LobbyPollIntervalInS);
            // First, for two who are connected fight, whatever has become of their lobby.
            if (session.ConnectedClients.Count == ConnectionManager.MaxConnectedPlayers)
            {
                LoadBattle(session);
                yield break;
            }

            if (ended.IsCancellationRequested)
                yield break;

            float now = GameHost.Current.Clock.Time;
            string? guest = lobbies.CurrentNimbusLobby?.Players.Find(player => player.Id != driver.LocalUser.ID)?.Id;
            if (guest != lastGuest)
            {
                Log.Information($"PVP: LobbyLoop - player count changed to {(guest is null ? 1 : 2)}/{ConnectionManager.MaxConnectedPlayers}");
                SetMMStatus(guest is null ? MMStatus.LOOKING_VICTIM : MMStatus.CONNECTING);
                (lastGuest, foundAt) = (guest, now);
                if (guest is not null && lobbies.CurrentNimbusLobby is { Id: var lobby })
                {
                    patienceInS = !Prospects.TryAwait(guest, lobby) ? 0
                        : Prospects.CountDisappointments(guest, lobby) == 0 ? LongestHandshakeInS : ShortHandshakeInS;
                }
            }
            else if (guest is not null && now - foundAt > patienceInS)
            {
                Log.Warning($"PVP: LobbyLoop - the guest hasn't connected within {patienceInS}s, and is sent away");
                foundAt = now;
                SendAwayAsync(lobbies, guest).Forget("Sending a guest away");
            }
        }
    }

    private static async Task SendAwayAsync(LobbyServiceFacade lobbies, string guest)
    {
        if (lobbies.CurrentNimbusLobby is not { } lobby)
            return;

        await lobbies.RemovePlayerFromLobbyAsync(guest, lobby.Id);
        await lobbies.RefreshLobbyDataAsync();
    }

    /// <summary>For both players. With it the menus go.</summary>
    private static void LoadBattle(NetSession session)
    {
        if (session is { IsHost: true, Scenes: { CurrentName: not SceneNames.PvP_BATTLE_SCENE } scenes })
            Log.Information($"PVP: LobbyLoop - loading {SceneNames.PvP_BATTLE_SCENE} for all: {scenes.Load(SceneNames.PvP_BATTLE_SCENE)}");
    }

    private IEnumerator<Wait> RelayRefreshLoop()
    {
        Log.Information("PVP: RelayRefreshLoop started");
        while (true)
        {
            yield return Wait.Seconds(RelayRefreshIntervalInS);
            if (IsGameStarted || PvPBootManager.Instance is not { } driver)
                yield break;

            Task refresh = RefreshRelayAsync(driver.ConnectionManager);
            while (!refresh.IsCompleted)
                yield return Wait.NextFrame;
        }
    }
}
