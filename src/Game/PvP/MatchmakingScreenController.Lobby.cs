using Ironwake.Data;
using Ironwake.Engine;
using Ironwake.Engine.Network;
using Ironwake.PvP.ConnectionManagement;
using Ironwake.Utils;

namespace Ironwake.PvP;

// The host's wait: for a second player in the lobby, and then for that player's connection.
public sealed partial class MatchmakingScreenController
{
    private const float LobbyPollIntervalInS = 0.1f;
    private const float UsualHandshakeInS = 10;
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

    private IEnumerator<Wait> LobbyLoop(PvPBootManager driver)
    {
        NetSession session = driver.ConnectionManager.NetworkManager;
        int lastKnownPlayerCount = 0;
        float? foundAt = null;
        bool hasToldOfDelay = false;
        while (true)
        {
            yield return Wait.Seconds(LobbyPollIntervalInS);

            // A guest is usually connected before the lobby's next refresh lists them.
            int numConnected = session.ConnectedClients.Count;
            int playerCount = Math.Max(numConnected, driver.LobbyServiceFacade.CurrentNimbusLobby?.Players.Count ?? 0);
            if (playerCount != lastKnownPlayerCount)
                Log.Information($"PVP: LobbyLoop - player count changed to {playerCount}/{ConnectionManager.MaxConnectedPlayers}");
            lastKnownPlayerCount = playerCount;

            if (playerCount < ConnectionManager.MaxConnectedPlayers)
            {
                if (foundAt is not null)
                    WaitForAnother();
                foundAt = null;
                continue;
            }

            float now = GameHost.Current.Clock.Time;
            if (foundAt is null)
                BeginHandshake(session);
            float waited = now - (foundAt ??= now);
            if (numConnected == ConnectionManager.MaxConnectedPlayers)
            {
                Log.Information($"PVP: LobbyLoop - opponent connected after {waited:F1}s");
                yield break;
            }

            if (waited > LongestHandshakeInS)
            {
                MatchmakingScreens.Fail(
                    $"Connection timeout after {waited:F1}s (ConnectedClients={numConnected}, RelayJoinCode={driver.LocalLobby.RelayJoinCode})",
                    MatchmakingMessages.CouldNotEstablishArena);
                yield break;
            }

            if (waited > UsualHandshakeInS && !hasToldOfDelay)
                Log.Information($"PVP: LobbyLoop - the wait for the opponent is extended to {LongestHandshakeInS}s");
            hasToldOfDelay = waited > UsualHandshakeInS;
        }
    }

    /// <summary>The battle loads while the guest connects. With it the menus go.</summary>
    private void BeginHandshake(NetSession session)
    {
        if (!IsGameStarted)
        {
            SetGameStarted(true);
            SetMMStatus(MMStatus.CONNECTING);
        }

        if (session is { IsHost: true, Scenes: { CurrentName: not SceneNames.PvP_BATTLE_SCENE } scenes })
            Log.Information($"PVP: LobbyLoop - loading {SceneNames.PvP_BATTLE_SCENE} for all: {scenes.Load(SceneNames.PvP_BATTLE_SCENE)}");
    }

    private void WaitForAnother()
    {
        Log.Warning("PVP: LobbyLoop - the opponent left before connecting; waiting for another");
        SetGameStarted(false);
        SetMMStatus(MMStatus.LOOKING_VICTIM);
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
