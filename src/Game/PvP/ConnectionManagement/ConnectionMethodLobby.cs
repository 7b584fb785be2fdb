using System.Diagnostics;
using System.Globalization;
using Ironwake.Engine;
using Ironwake.Online;
using Ironwake.PvP.ApplicationLifecycle;
using Ironwake.PvP.Lobbies;
using Ironwake.UI.ScreensScene.BattleHubScreen;

namespace Ironwake.PvP.ConnectionManagement;

/// <summary>Through a relay whose code the host publishes in the lobby. A set-up whose lobby is given up meanwhile is cancelled.</summary>
public sealed class ConnectionMethodLobby(
    LobbyServiceFacade facade, LocalLobby localLobby, ConnectionManager connectionManager, ProfileManager profileManager, string playerName)
    : ConnectionMethodBase(connectionManager, profileManager, playerName)
{
    private const int NumOfJoinAttempts = 4;

    /// <summary>It doubles with each attempt.</summary>
    private const int FirstRetryDelayInMs = 500;

    /// <summary>The host is given this long to start listening.</summary>
    private static readonly TimeSpan HeadStart = TimeSpan.FromSeconds(1);

    private static IRelay Relay => OnlineServices.Current.Relay;

    private static DateTimeOffset Now => GameHost.Current.TimeProvider.GetUtcNow();

    /// <summary>The nearest region, if the arena screen has measured it by now.</summary>
    private static RegionResult? Nearest =>
        ArenaSelectPanelScreenController.LatencyCheck is { IsCompletedSuccessfully: true, Result: [var nearest, ..] } ? nearest : null;

    private string? RemoteJoinCode => facade.CurrentNimbusLobby?.GetValue(LobbyKeys.RelayJoinCode);

    public static string? ResolvePreferredRelayRegion() => Nearest?.Region is [_, ..] region ? region : null;

    public override Task SetupHostConnectionAsync() => SetupHostConnectionAsync(configureTransport: true, forceNewAllocation: false);

    public async Task SetupHostConnectionAsync(bool configureTransport, bool forceNewAllocation)
    {
        CancellationToken ended = facade.UntilEnded;
        Log.Information($"Setting up Nimbus Relay host (configureTransport={configureTransport}, forceNew={forceNewAllocation})");
        SetConnectionPayload();
        if (!forceNewAllocation && localLobby.CachedRelayAllocation is { } allocation)
        {
            Log.Information(
                $"PVP: Reusing cached relay allocation (AllocationId={allocation.AllocationId}, Age={(Now - localLobby.CachedRelayAllocationTime).TotalSeconds:F1}s)");
        }
        else
        {
            allocation = await RefreshRelayAsync(ended);
        }

        if (!configureTransport)
        {
            Log.Information("PVP: HOST transport configuration is skipped until the host starts");
            return;
        }

        Log.Information($"PVP: HOST UpdatePlayerRelayInfoAsync (AllocationId={allocation.AllocationId}, JoinCode={localLobby.RelayJoinCode})");
        await TakeSeatAsync(allocation, localLobby.RelayJoinCode, ended);
    }

    /// <summary>The relay's code is public, so only the lobby can say who belongs here. It is read anew for a face that it doesn't know yet.</summary>
    public override async Task<bool> IsExpectedAsync(string? identity) =>
        identity is not null && identity != GetPlayerId() && (IsMember(identity) || await facade.RefreshLobbyDataAsync() && IsMember(identity));

    public override async Task SetupClientConnectionAsync()
    {
        CancellationToken ended = facade.UntilEnded;
        AttemptLog log = new();
        bool isRefreshed = await WaitAndRefreshAsync(HeadStart, ended);
        Lobby? lobby = facade.CurrentNimbusLobby;
        string lobbyText = $"LobbyId={lobby?.Id ?? "NULL"}, LobbyCode={lobby?.LobbyCode ?? "NULL"}";
        log.Information($"relay setup start ({lobbyText}, RefreshOk={isRefreshed})");
        SetConnectionPayload();
        if (lobby is null)
            throw new InvalidOperationException($"Trying to start relay while Lobby isn't set (diag={log.Id})");

        (JoinAllocation seat, string joinCode) = await JoinRelayAsync(ChooseJoinCode(log), log, ended);
        ended.ThrowIfCancellationRequested();
        Log.Information(
            $"client: {seat.ConnectionData[0]} {seat.ConnectionData[1]}, host: {seat.HostConnectionData[0]} {seat.HostConnectionData[1]}, client: {seat.AllocationId}");
        await TakeSeatAsync(seat, joinCode, ended);
        log.Information(
            $"relay setup complete ({lobbyText}, RelayCode={joinCode}, AllocationId={seat.AllocationId}, Region={seat.Region}, elapsedMs={log.ElapsedMs})");
    }

    private static async Task<int> MeasureLatencyAsync(string region)
    {
        if (await OnlineServices.Current.Latency.Measure(IRegionLatency.RelayService, [region]) is [var measured, ..])
            return measured.AverageLatencyMs;

        // Every search would skip a lobby of latency 0.
        int latency = Math.Max(1, Nearest?.AverageLatencyMs ?? 0);
        Log.Warning($"PVP: HOST QoS returned no results for region {region} - continuing with latency {latency}");
        return latency;
    }

    private bool IsMember(string playerId) => facade.CurrentNimbusLobby?.Players.Exists(player => player.Id == playerId) == true;

    private async Task<Allocation> RefreshRelayAsync(CancellationToken ended)
    {
        localLobby.IsRefreshingRelay = true;
        Log.Information("PVP: HOST creating new relay allocation - IsRefreshingRelay=true");
        try
        {
            (Allocation allocation, string joinCode, int latency) = await AllocateAsync();
            ended.ThrowIfCancellationRequested();

            (localLobby.RelayJoinCode, localLobby.Region, localLobby.Latency) = (joinCode, allocation.Region, latency.ToString(CultureInfo.InvariantCulture));
            (localLobby.CachedRelayAllocation, localLobby.CachedRelayAllocationTime) = (allocation, Now);
            Log.Information($"PVP: HOST stored relay info in LocalLobby (RelayJoinCode={joinCode})");
            Log.Information($"PVP: HOST updating lobby data (RelayJoinCode={joinCode}, Region={allocation.Region}, Latency={latency})");
            await facade.UpdateLobbyDataAsync(localLobby.GetDataForNimbusServices());
            ended.ThrowIfCancellationRequested();
            return allocation;
        }
        finally
        {
            localLobby.IsRefreshingRelay = false;
            Log.Information("PVP: HOST relay refresh complete - IsRefreshingRelay=false");
        }
    }

    private async Task<(Allocation, string JoinCode, int Latency)> AllocateAsync()
    {
        Stopwatch stopwatch = Stopwatch.StartNew();
        string? preferredRegion = ResolvePreferredRelayRegion();
        Log.Information($"PVP: HOST CreateAllocationAsync preferredRegion={preferredRegion ?? "null (Nimbus default)"}");
        Allocation allocation = await Relay.Allocate(ConnectionManager.MaxConnectedPlayers, preferredRegion);
        string joinCode = await Relay.JoinCode(allocation.AllocationId);
        Log.Information(
            $"server: connection data: {allocation.ConnectionData[0]} {allocation.ConnectionData[1]}, allocation ID:{allocation.AllocationId}, region:{allocation.Region}");

        int latency = await MeasureLatencyAsync(allocation.Region);
        Log.Information($"===>host latency ---> {latency}");
        int ceiling = ConnectionManager.LatencyLimit / 2;
        if (latency > ceiling)
            Log.Warning($"PVP: HOST region latency {latency}ms exceeds ceiling {ceiling}ms - continuing so matchmaking can leave Establishing Battle Arena");

        Log.Information($"PVP: BASELINE relay allocation took {stopwatch.ElapsedMilliseconds}ms");
        Log.Information($"PVP: HOST created new relay allocation (AllocationId={allocation.AllocationId}, JoinCode={joinCode}, Region={allocation.Region})");
        return (allocation, joinCode, latency);
    }

    private async Task TakeSeatAsync(Allocation allocation, string? joinCode, CancellationToken ended)
    {
        await facade.UpdatePlayerRelayInfoAsync(allocation.AllocationId.ToString(), joinCode);
        ended.ThrowIfCancellationRequested();
        ConnectionManager.NetworkManager.Transport = Relay.CreateTransport(RelayAllocationUtils.ToRelayServerData(allocation, RelayEndpoint.Dtls));
    }

    private string ChooseJoinCode(AttemptLog log)
    {
        string codes = $"(Local={localLobby.RelayJoinCode}, Remote={RemoteJoinCode ?? "NOT_FOUND"})";
        log.Information($"relay codes {codes}");
        if (localLobby.RelayJoinCode != RemoteJoinCode)
            log.Warning($"relay code mismatch {codes} - using REMOTE value");
        if (RemoteJoinCode is not [_, ..] joinCode)
        {
            log.Error("SetupClientConnectionAsync - no valid RelayJoinCode available");
            throw new InvalidOperationException($"No valid RelayJoinCode available (diag={log.Id})");
        }

        log.Information($"joining relay with code {joinCode}");
        return joinCode;
    }

    private async Task<(JoinAllocation, string JoinCode)> JoinRelayAsync(string joinCode, AttemptLog log, CancellationToken ended)
    {
        for (int attempt = 1; ; attempt++)
        {
            long start = log.ElapsedMs;
            log.Information($"JoinAllocationAsync attempt {attempt}/{NumOfJoinAttempts} (joinCode={joinCode})");
            try
            {
                JoinAllocation seat = await Relay.Join(joinCode);
                log.Information(
                    $"JoinAllocationAsync succeeded (attempt={attempt}, elapsedMs={log.ElapsedMs - start}, AllocationId={seat.AllocationId}, Region={seat.Region})");
                return (seat, joinCode);
            }
            catch (RelayServiceException exception) when (!ended.IsCancellationRequested)
            {
                string failure = $"(attempt={attempt}/{NumOfJoinAttempts}, elapsedMs={log.ElapsedMs - start}, joinCode={joinCode}, "
                    + $"errorCode={exception.ErrorCode}, reason={exception.Reason}, message={exception.Message})";
                if (exception.ErrorCode != RelayServiceException.JoinCodeNotFound || attempt == NumOfJoinAttempts)
                {
                    log.Error($"JoinAllocationAsync FATAL {failure}");
                    throw;
                }

                int delayInMs = FirstRetryDelayInMs << (attempt - 1);
                log.Warning($"JoinAllocationAsync retryable failure {failure} - retrying in {delayInMs}ms");
                bool isRefreshed = await WaitAndRefreshAsync(TimeSpan.FromMilliseconds(delayInMs), ended);
                log.Information($"retry refresh result (attempt={attempt}, refreshOk={isRefreshed})");
            }

            if (RemoteJoinCode is { } newCode && newCode != joinCode)
            {
                log.Information($"RelayJoinCode changed during retry (old={joinCode}, new={newCode}) - switching code");
                joinCode = newCode;
            }
        }
    }

    private async Task<bool> WaitAndRefreshAsync(TimeSpan delay, CancellationToken ended)
    {
        await GameHost.Current.Delay(delay);
        ended.ThrowIfCancellationRequested();
        bool isRefreshed = await facade.RefreshLobbyDataAsync();
        ended.ThrowIfCancellationRequested();
        return isRefreshed;
    }
}

/// <summary>Turns a seat at a relay into what a transport needs.</summary>
public static class RelayAllocationUtils
{
    public static RelayServerData ToRelayServerData(Allocation allocation, string connectionType)
    {
        ArgumentNullException.ThrowIfNull(allocation);
        RelayEndpoint endpoint = FindEndpoint(allocation.ServerEndpoints, connectionType);
        return new RelayServerData(
            endpoint.Host, endpoint.Port, allocation.AllocationId, allocation.ConnectionData,
            (allocation as JoinAllocation)?.HostConnectionData ?? allocation.ConnectionData, allocation.Key,
            IsSecure(connectionType), IsWebSocket(connectionType));
    }

    public static RelayEndpoint FindEndpoint(IReadOnlyList<RelayEndpoint>? endpoints, string connectionType) => endpoints is not [_, ..]
        ? throw new ArgumentException("Allocation has no server endpoints.")
        : endpoints.FirstOrDefault(endpoint => endpoint.ConnectionType == connectionType)
            ?? throw new ArgumentException($"No Relay server endpoint found for connection type '{connectionType}'.");

    public static bool IsSecure(string connectionType) => connectionType is RelayEndpoint.Dtls or "wss";

    public static bool IsWebSocket(string connectionType) => connectionType is "ws" or "wss";
}

/// <summary>Marks the log lines of one attempt to connect, and times it.</summary>
internal sealed class AttemptLog
{
    private const int IdLength = 8;

    private readonly Stopwatch _stopwatch = Stopwatch.StartNew();

    public string Id { get; } = Guid.NewGuid().ToString("N")[..IdLength];

    public long ElapsedMs => _stopwatch.ElapsedMilliseconds;

    public void Information(string text) => Log.Information(Mark(text));

    public void Warning(string text) => Log.Warning(Mark(text));

    public void Error(string text) => Log.Error(Mark(text));

    private string Mark(string text) => $"PVP_DIAG[{Id}]: CLIENT {text}";
}
