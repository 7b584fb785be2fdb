using Ironwake.Engine.Network;
using Ironwake.Online;
using Ironwake.PvP.ApplicationLifecycle;

namespace Ironwake.PvP.ConnectionManagement;

/// <summary>One way to the other player: it prepares payload and transport before the session starts.</summary>
public abstract class ConnectionMethodBase(ConnectionManager connectionManager, ProfileManager profileManager, string playerName)
{
    protected ConnectionManager ConnectionManager { get; } = connectionManager;

    public abstract Task SetupHostConnectionAsync();

    public abstract Task SetupClientConnectionAsync();

    /// <summary>Whether somebody who has come this way may play.</summary>
    /// <param name="identity">The player id that the transport vouches for, if it does.</param>
    public abstract Task<bool> IsExpectedAsync(string? identity);

    public string GetPlayerId() =>
        OnlineServices.IsSignedIn && OnlineServices.Current.SignIn.PlayerId is { } id ? id : ClientPrefs.GetGuid() + profileManager.Profile;

    protected void SetConnectionPayload() =>
        ConnectionManager.NetworkManager.Config.Payload = PayloadJson.Write(ConnectionPayload.OfLocalPlayer(GetPlayerId(), playerName));
}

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
