using Ironwake.Engine.Network;
using Ironwake.PvP.Auth;

namespace Ironwake.PvP.ConnectionManagement;

/// <summary>Straight to an address, without lobby or relay. Whoever can reach the host may play.</summary>
public sealed class ConnectionMethodIP(string address, ushort port, ConnectionManager connectionManager, ProfileManager profileManager, string playerName)
    : ConnectionMethodBase(connectionManager, profileManager, playerName)
{
    public override Task SetupHostConnectionAsync() => SetupClientConnectionAsync();

    public override Task SetupClientConnectionAsync()
    {
        SetConnectionPayload();
        ConnectionManager.NetworkManager.Transport = new AddressTransport(address, port);
        return Task.CompletedTask;
    }

    public override Task<bool> IsExpectedAsync(string? identity) => Task.FromResult(true);
}
