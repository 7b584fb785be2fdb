using System.Globalization;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Online;
using Ironwake.PvP.ConnectionManagement;
using Ironwake.PvP.Lobbies;
using Ironwake.UI.ScreensScene.BattleHubScreen;

namespace Ironwake.PvP;

// The public search: join the best lobby that waits, or else open one.
public sealed partial class PvPBootManager
{
    /// <summary>Stands for "none" in the preferences: no relay has it.</summary>
    private const string NoJoinCode = " ";

    /// <summary>The share of the latency limit that a host may use up; the rest is left for its guest.</summary>
    private const float HostsShareOfLatency = 0.6f;

    private const int LatencyOfAGradeInMs = 50;

    /// <summary>An honest host may have moved to another lobby. One who never answers could open a new one each time.</summary>
    private const int MostTriesOfAHost = 2;

    private static readonly TimeSpan PauseBetweenSearches = TimeSpan.FromSeconds(3);

    private static readonly LobbyFilter[] OnePlaceFree = [new(LobbyField.AvailableSlots, FilterOperator.Equal, "1")];

    private static readonly LobbyOrder[] NewestFirst =
        [new(LobbyField.Created, IsAscending: false), new(LobbyField.Number1, IsAscending: false), new(LobbyField.Number2, IsAscending: false)];

    /// <summary>Those that this search has been in. Between two that let nobody play it would go to and fro for ever.</summary>
    private readonly List<Lobby> _triedLobbies = [];

    private static IPublicMatchmakingScreen? Screen => MatchmakingScreens.Public;

    public static ConnectionQuality GradeLatency(int latencyInMs) =>
        (ConnectionQuality)Math.Max((int)ConnectionQuality.DEAD, (int)ConnectionQuality.HIGH - Math.Max(0, latencyInMs) / LatencyOfAGradeInMs);

    public void CheckLatency(int latencyInMs)
    {
        Log.Information($"Update latency: {latencyInMs} ms");
        Screen?.ConnectionQuality = GradeLatency(latencyInMs);
    }

    /// <summary>Asks once. It never fails: the screen is told.</summary>
    public async Task TryJoinLobby()
    {
        CancellationToken ended = LobbyServiceFacade.UntilEnded;
        try
        {
            await TryJoinLobbyInner(ended);
        }
        catch (Exception exception) when (!ended.IsCancellationRequested)
        {
            Log.Error($"PVP: TryJoinLobby failed: {exception.Message}\n{exception.StackTrace}");
            MatchmakingScreens.Fail($"TryJoinLobby failed: {exception.Message}");
        }
        catch (Exception)
        {
            Log.Information("PVP: TryJoinLobby was given up");
        }
    }

    /// <param name="latencyInMs">From this device to its nearest relay.</param>
    private async Task HostLobby(int latencyInMs, string desiredMap)
    {
        CancellationToken ended = LobbyServiceFacade.UntilEnded;
        if (!StaticData.MeetsMinCPURequirements())
        {
            Log.Information("CPU requirements are not met - can't host");
            MatchmakingScreens.Fail("Device does not meet PvP host CPU requirements");
            return;
        }

        CheckLatency(latencyInMs);
        if (latencyInMs > (int)(ConnectionManager.LatencyLimit * HostsShareOfLatency))
        {
            Screen?.ShowBadInternetMessageBox();
            return;
        }

        Screen?.SetMMStatus(MMStatus.CREATING_LOBBY);
        if (!await TryCreateLobby(desiredMap, ended) || Screen is null || !await StartPublicHost(ended))
            return;

        Log.Information("PVP: Lobby created - starting tracking, waiting for Players=2/2");
        LobbyServiceFacade.BeginTracking();
        Screen?.StartLobbyLoop();
        LookForOtherHostsAsync(ended).Forget("Looking for another host");
    }

    private async Task TryJoinLobbyInner(CancellationToken ended)
    {
        bool isAuthorized = await AuthenticationServiceFacade.EnsurePlayerIsAuthorized();
        ended.ThrowIfCancellationRequested();
        if (!isAuthorized)
        {
            Log.Information("Player not authorized");
            MatchmakingScreens.Fail("Player not authorized");
            return;
        }

        NameLocalUser();
        string selectedMap = Game.GameMap.ToString(CultureInfo.InvariantCulture);
        string storedJoinCode = GameHost.Current.Preferences.GetText(JoinCodeKey, NoJoinCode);
        Log.Information("Started finding lobbies");
        List<Lobby>? lobbies = await LobbyServiceFacade.QueryLobbyListAsync(OnePlaceFree, NewestFirst);
        ended.ThrowIfCancellationRequested();
        if (lobbies is null)
        {
            MatchmakingScreens.Fail("Lobby query failed");
            return;
        }

        Screen?.SetMMStatus(MMStatus.FINDING_LOBBY);
        List<RegionResult> regions = await (ArenaSelectPanelScreenController.LatencyCheck ??= ArenaSelectPanelScreenController.FetchLatencyByRegion());
        ended.ThrowIfCancellationRequested();

        if (regions.Count == 0)
        {
            Log.Warning("PVP_DIAG: QoS latency check FAILED - cannot evaluate lobbies");
            MatchmakingScreens.Fail("QoS latency check failed");
            return;
        }

        LobbyRanking ranking = new(regions, storedJoinCode);
        Log.Information($"PVP_DIAG: Client QoS regions available: [{ranking.RegionNames}]");
        Log.Information($"PVP_DIAG: Stored JOINCODE from PlayerPrefs: '{storedJoinCode}'");
        Log.Information($"PVP_DIAG: Query returned {lobbies.Count} lobbies from Nimbus Lobby Service");
        if (lobbies.Count > 0 && await JoinFirstOf(ranking.Rank(lobbies, selectedMap, ConnectionManager.LatencyLimit), ended))
            return;

        Log.Information($"PVP_DIAG: Skip histogram {ranking.Histogram} queried={lobbies.Count} qosRegions=[{ranking.RegionNames}]");
        MatchmakingScreenController.PendingPostMatchmakingMessage = MatchmakingMessages.NoPlayersInRegion;
        await HostLobby(regions[0].AverageLatencyMs, selectedMap);
        Log.Information("PVP_DIAG: Hosting new lobby (no suitable existing lobbies found)");
    }

    private bool IsWorthATry(Lobby lobby) =>
        !_triedLobbies.Exists(tried => tried.Id == lobby.Id) && _triedLobbies.Count(tried => tried.HostId == lobby.HostId) < MostTriesOfAHost;

    private async Task<bool> JoinFirstOf(List<(Lobby Lobby, int TotalLatency)> ranked, CancellationToken ended)
    {
        foreach ((Lobby listed, int totalLatency) in ranked.Where(entry => IsWorthATry(entry.Lobby)))
        {
            string code = LobbyRanking.CodeOf(listed);
            if (listed.AvailableSlots <= 0)
            {
                Log.Information($"PVP_DIAG: Skipping full lobby {code} ({listed.Players.Count}/{listed.MaxPlayers} players)");
                continue;
            }

            CheckLatency(totalLatency);
            Log.Information($"PVP_DIAG: Attempting to join lobby {code} - TotalLatency: {totalLatency}ms");

            // A host goes on waiting meanwhile, and its time runs on.
            if (!LocalUser.IsHost)
                Screen?.SetMMStatus(MMStatus.JOIN_LOBBY);
            Lobby? joined = await LobbyServiceFacade.TryJoinLobbyAsync(listed.Id, lobbyCode: null);
            ended.ThrowIfCancellationRequested();
            if (joined is null)
            {
                Log.Warning($"PVP_DIAG: Failed to join lobby {code} - TryJoinLobbyAsync returned false");
                continue;
            }

            _triedLobbies.Add(joined);
            if (LocalUser.IsHost && !TryStopHosting(joined))
                return true;

            Enter(joined);
            Log.Information($"PVP_DIAG: SUCCESS - Joined Lobby {joined.Name} ({joined.Id})");
            GameHost.Current.Preferences.Set(JoinCodeKey, listed.GetValue(LobbyKeys.RelayJoinCode)!);
            ConnectionManager.StartClientLobby(Game.PlayerName);
            return true;
        }

        Log.Information($"PVP_DIAG: No lobbies could be joined after {ranked.Count} attempts, will host instead");
        return false;
    }

    /// <summary>
    /// Two who search at the same moment both find nobody, and both host. So a host who waits asks again, and gives up its
    /// own lobby for an older one.
    /// </summary>
    private async Task LookForOtherHostsAsync(CancellationToken ended)
    {
        while (true)
        {
            await GameHost.Current.Delay(PauseBetweenSearches);
            if (ended.IsCancellationRequested || Screen is not { IsGameStarted: false, IsCancelled: false })
                return;
            if (LobbyServiceFacade.CurrentNimbusLobby is not { Players.Count: 1 } own)
                continue;

            List<Lobby>? lobbies = await LobbyServiceFacade.QueryLobbyListAsync(OnePlaceFree, NewestFirst);
            if (ended.IsCancellationRequested)
                return;
            if (LobbyServiceFacade.CurrentNimbusLobby is not { Players.Count: 1 } || Screen is not { IsGameStarted: false })
                continue;

            lobbies = [.. (lobbies ?? []).Where(lobby => (lobby.Created, lobby.Id).CompareTo((own.Created, own.Id)) < 0)];
            if (lobbies.Count == 0 || ArenaSelectPanelScreenController.LatencyCheck is not { IsCompletedSuccessfully: true, Result: var regions })
                continue;

            LobbyRanking ranking = new(regions, GameHost.Current.Preferences.GetText(JoinCodeKey, NoJoinCode));
            List<(Lobby Lobby, int TotalLatency)> ranked = ranking.Rank(lobbies, $"{Game.GameMap}", ConnectionManager.LatencyLimit);
            try
            {
                // Whoever joins another lobby loses their own, which must not read as its failure.
                LobbyServiceFacade.PauseTracking();

                // The oldest first, so that all who wait meet in pairs.
                if (await JoinFirstOf([.. ranked.OrderBy(entry => entry.Lobby.Created)], ended))
                    return;
                LobbyServiceFacade.BeginTracking();
            }
            catch (OperationCanceledException)
            {
                return;
            }
        }
    }

    /// <summary>Gives up the own lobby, which the service has ended already, unless somebody has got here meanwhile.</summary>
    private bool TryStopHosting(Lobby joined)
    {
        if (ConnectionManager.NetworkManager.ConnectedClients.Count == ConnectionManager.MaxConnectedPlayers)
        {
            LobbyServiceFacade.LeaveLobbyAsync(joined.Id).Forget("Leaving a lobby");
            return false;
        }

        ConnectionManager.ResetToOffline();
        return true;
    }

    private async Task<bool> TryCreateLobby(string desiredMap, CancellationToken ended)
    {
        try
        {
            Lobby? lobby = await CreateLobby(desiredMap, isPrivate: false);
            if (lobby is not null || ended.IsCancellationRequested)
                return lobby is not null;

            Log.Error("PVP: CreateLobby returned null - cannot leave Establishing Battle Arena");
            MatchmakingScreens.Fail("Failed to create lobby", MatchmakingMessages.CouldNotEstablishArena);
        }
        catch (Exception exception)
        {
            Log.Error($"PVP: CreateLobby threw: {exception.Message}");
            MatchmakingScreens.Fail($"CreateLobby failed: {exception.Message}", MatchmakingMessages.CouldNotEstablishArena);
        }

        return false;
    }

    /// <summary>A public host listens before anybody has come, so that its lobby can be listed with the relay's code.</summary>
    private async Task<bool> StartPublicHost(CancellationToken ended)
    {
        Log.Information("PVP: PublicPVP lobby created - setting up relay and starting host immediately");
        try
        {
            await ConnectionManager.SetupRelayForMatchmaking(Game.PlayerName, forceNew: false);
        }
        catch (Exception exception) when (!ended.IsCancellationRequested)
        {
            Log.Error($"PVP: SetupRelayForMatchmaking/StartHostLobby failed: {exception.Message}\n{exception.StackTrace}");
            MatchmakingScreens.Fail($"Relay setup failed: {exception.Message}", MatchmakingMessages.CouldNotEstablishArena);
            return false;
        }
        catch (Exception)
        {
            // It was given up, which is told next.
        }

        if (Screen is null || ended.IsCancellationRequested)
        {
            Log.Warning("PVP: Matchmaking UI gone after relay setup (timeout/flee) - not starting host");
            return false;
        }

        ConnectionManager.StartHostLobby(Game.PlayerName);
        Log.Information("PVP: Host started at 1/2 - relay is now ACTIVE, no refresh needed");
        Screen?.SetMMStatus(MMStatus.LOOKING_VICTIM);
        return !ended.IsCancellationRequested;
    }
}
