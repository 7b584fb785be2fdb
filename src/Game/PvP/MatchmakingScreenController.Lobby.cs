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
    private const float LongestHandshakeInS = 25;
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

    /// <summary>Until somebody is connected, the menus stay, and the player can leave. A guest who doesn't connect is sent away for good.</summary>
    private IEnumerator<Wait> LobbyLoop(PvPBootManager driver)
    {
        (NetSession session, LobbyServiceFacade lobbies) = (driver.ConnectionManager.NetworkManager, driver.LobbyServiceFacade);
        CancellationToken ended = lobbies.UntilEnded;
        string? lastGuest = null;

        // For each guest in all, or one who came and went would keep the place for ever.
        Dictionary<string, float> waitedInS = [];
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

            string? guest = lobbies.CurrentNimbusLobby?.Players.Find(player => player.Id != driver.LocalUser.ID)?.Id;
            if (guest != lastGuest)
            {
                Log.Information($"PVP: LobbyLoop - player count changed to {(guest is null ? 1 : 2)}/{ConnectionManager.MaxConnectedPlayers}");
                SetMMStatus(guest is null ? MMStatus.LOOKING_VICTIM : MMStatus.CONNECTING);
                lastGuest = guest;
            }
            else if (guest is not null && (waitedInS[guest] = waitedInS.GetValueOrDefault(guest) + LobbyPollIntervalInS) > LongestHandshakeInS)
            {
                Log.Warning($"PVP: LobbyLoop - the guest hasn't connected within {LongestHandshakeInS}s, and is sent away");
                waitedInS[guest] = 0; // They stand in the lobby until it is read again.
                lobbies.RemovePlayerFromLobbyAsync(guest, lobbies.CurrentNimbusLobby!.Id).Forget("Sending a guest away");
            }
        }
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
