/*
 * Prepares, drops and replaces the relay through which a host is reached. SetupRelayForMatchmaking
 * allocates one ahead of the host's start without configuring the transport, and
 * RebindServerToNewRelay later moves a running host: it shuts the session down, pauses, sets up
 * the connection, loads the templates if need be and starts the host again. The work is tied to
 * the current connection state, whose end cancels a move that is still in its pause.
 */
using Ironwake.Engine;
using Ironwake.PvP.DynamicPrefabs;

namespace Ironwake.PvP.ConnectionManagement;

// The relay of a host that waits for an opponent.
public sealed partial class ConnectionManager
{
    private static readonly TimeSpan RebindPause = TimeSpan.FromMilliseconds(500);

    /// <summary>The host is moving to another relay, so its own connection is no news.</summary>
    public bool IsRebinding { get; private set; }

    public bool IsRefreshingRelay => LocalLobby is { IsRefreshingRelay: true };

    /// <summary>Allocates a relay, unless there is one, and publishes it in the lobby. The host's start then uses it.</summary>
    public async Task SetupRelayForMatchmaking(string playerName, bool forceNew)
    {
        Log.Information($"PVP: SetupRelayForMatchmaking - creating relay allocation (forceNew={forceNew})");
        await CreateLobbyMethod(playerName).SetupHostConnectionAsync(configureTransport: false, forceNew);
        Log.Information("PVP: SetupRelayForMatchmaking - relay allocated, lobby updated with RelayJoinCode");
    }

    /// <summary>
    /// Without a lobby there is nothing to clear, and only the line is logged.
    /// </summary>
    public void ClearCachedRelay()
    {
        LocalLobby?.CachedRelayAllocation = null;
        Log.Information("PVP: Cleared cached relay allocation");
    }

    /// <summary>Starts the running host again, on the relay that was allocated last.</summary>
    public async Task RebindServerToNewRelay(string playerName)
    {
        // This also catches a session that doesn't exist yet.
        if (NetworkManager is not { IsServer: true })
        {
            Log.Warning("PVP: RebindServerToNewRelay called but server not running");
            return;
        }

        // Taken before the first wait, because a change of state cancels this token and puts a new
        // one in UntilStateLeft. Read after the pause, the property would give the new state's
        // token and the change would go unnoticed.
        CancellationToken left = UntilStateLeft;
        IsRebinding = true;
        try
        {
            Log.Information("PVP: Shutting down server to rebind to new relay");
            NetworkManager.Shutdown();
            await GameHost.Current.Delay(RebindPause);
            left.ThrowIfCancellationRequested();

            Log.Information("PVP: Reconfiguring NetworkManager with new relay");
            await CreateLobbyMethod(playerName).SetupHostConnectionAsync();
            InitialiseTemplates("RebindServerToNewRelay");
            NetworkManager.Config.SceneManagement = true;
            Log.Information("PVP: Starting server on new relay");
            if (!NetworkManager.StartHost())
            {
                Log.Error("PVP: RebindServerToNewRelay - StartHost returned false");
                throw new InvalidOperationException("Failed to start host on new relay");
            }
        }
        finally
        {
            // Reset on failure and cancellation too, both of which reach the caller as exceptions.
            IsRebinding = false;
        }

        Log.Information($"PVP: Server rebound to new relay - IsListening={NetworkManager.IsListening}, ConnectedClients={NetworkManager.ConnectedClients.Count}");
    }

    internal ConnectionMethodLobby CreateLobbyMethod(string playerName) => new(LobbyServiceFacade, LocalLobby, this, ProfileManager, playerName);

    internal void InitialiseTemplates(string who)
    {
        // A hash other than the empty one means that the templates are already loaded, so repeated
        // calls do nothing.
        if (DynamicPrefabLoadingUtilities.HashOfDynamicPrefabGUIDs != DynamicPrefabLoadingUtilities.EmptyDynamicPrefabHash)
            return;

        Log.Information($"PVP: {who} - before DynamicPrefabLoadingUtilities.Init");
        DynamicPrefabLoadingUtilities.Init(NetworkManager);
        Log.Information($"PVP: {who} - after DynamicPrefabLoadingUtilities.Init");
    }
}
