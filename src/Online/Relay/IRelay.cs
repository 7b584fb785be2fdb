using Ironwake.Engine.Network;

namespace Ironwake.Online;

/// <summary>Carries a battle's messages between players. Every failure is a <see cref="RelayServiceException"/>.</summary>
public interface IRelay
{
    /// <summary>Reserves a relay with the caller as its host.</summary>
    /// <param name="connections">How many guests may be connected at a time.</param>
    Task<Allocation> Allocate(int connections, string? region = null);

    /// <summary>The code by which others join the caller's allocation.</summary>
    Task<string> JoinCode(Guid allocation);

    /// <summary>Takes a seat at a relay. Only for those who share a lobby with its host.</summary>
    Task<JoinAllocation> Join(string code);

    /// <summary>A link through the relay, not yet started. It vouches for its peers with their player ids.</summary>
    ITransport CreateTransport(RelayServerData server);
}
