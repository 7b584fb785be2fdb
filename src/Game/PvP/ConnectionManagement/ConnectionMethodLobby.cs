using System.Diagnostics;
using System.Globalization;
using Ironwake.Engine;
using Ironwake.Online;
using Ironwake.PvP.ApplicationLifecycle;
using Ironwake.PvP.Lobbies;
using Ironwake.UI.ScreensScene.BattleHubScreen;

namespace Ironwake.PvP.ConnectionManagement;

/// <summary>
/// Through a relay whose code the host publishes in the lobby. A set-up whose lobby is given up meanwhile is cancelled.
/// This file holds the host's side.
/// </summary>
public sealed partial class ConnectionMethodLobby(
    LobbyServiceFacade facade, LocalLobby localLobby, ConnectionManager connectionManager, ProfileManager profileManager, string playerName)
    : ConnectionMethodBase(connectionManager, profileManager, playerName)
{
    private static IRelay Relay => OnlineServices.Current.Relay;

    private static DateTimeOffset Now => GameHost.Current.TimeProvider.GetUtcNow();

    /// <summary>The nearest region, if the arena screen has measured it by now.</summary>
    private static RegionResult? Nearest =>
        ArenaSelectPanelScreenController.LatencyCheck is { IsCompletedSuccessfully: true, Result: [var nearest, ..] } ? nearest : null;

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
        ConnectionManager.Relay = allocation.AllocationId;
        ConnectionManager.NetworkManager.Transport = Relay.CreateTransport(RelayAllocationUtils.ToRelayServerData(allocation, RelayEndpoint.Dtls));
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
