namespace Ironwake.Online;

/// <summary>
/// Everything that the game asks of a server. Tasks and events come back on the thread that asked; a call that fails
/// faults its task with a <see cref="RequestFailedException"/>.
/// </summary>
public interface IOnlineServices
{
    ServicesState State { get; }

    string ProjectId { get; }

    /// <summary>The name that <see cref="Initialise"/> was given.</summary>
    string? Environment { get; }

    /// <summary>Whether there is a server worth asking. One on this machine needs no internet.</summary>
    bool IsReachable { get; }

    ISignIn SignIn { get; }

    ILobbies Lobbies { get; }

    IRelay Relay { get; }

    IRegionLatency Latency { get; }

    IRemoteConfig Config { get; }

    IEconomy Economy { get; }

    ILeaderboards Boards { get; }

    ICloudSave Save { get; }

    /// <summary>Gets ready to sign in. Several callers may wait for it.</summary>
    Task Initialise(string environment);

    /// <summary>Whether the server, or else the given address, answers in time. Never fails.</summary>
    Task<bool> Probe(TimeSpan limit, Uri? address = null);
}
