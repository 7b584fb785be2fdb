using Ironwake.Online;

namespace Ironwake.Services;

/// <summary>What whoever runs the services may set.</summary>
public sealed record ServicesOptions
{
    /// <summary>Holds the SQLite file, and the operator's documents in its folder "configuration".</summary>
    public required string DataFolder { get; init; }

    /// <summary>What the economy sells.</summary>
    public IReadOnlyList<VirtualPurchase> Purchases { get; init; } = [];

    /// <summary>A connection string. With one, everything lies in PostgreSQL, which several servers may share.</summary>
    public string? Postgres { get; init; }

    /// <summary>How players reach this very server's relay, where several servers stand behind one name.</summary>
    public Uri? RelayAddress { get; init; }

    /// <summary>What this server calls the place where it stands. Servers that share a database share it too.</summary>
    public string Region { get; init; } = "local";

    /// <summary>For each player, and for each address without a token. Ten seconds' worth may come at once.</summary>
    public int RequestsPerSecond { get; init; } = 20;

    /// <summary>From all players together, links to the relay included.</summary>
    public int Connections { get; init; } = 500;

    public int ConnectionsPerAddress { get; init; } = 200;

    /// <summary>From one address. After these, one a minute may follow.</summary>
    public int NewAccountsAtOnce { get; init; } = 10;

    /// <summary>The clock by which tokens, lobbies and allocations grow old.</summary>
    public TimeProvider Time { get; init; } = TimeProvider.System;
}
