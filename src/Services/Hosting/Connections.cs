using System.Net;
using Microsoft.AspNetCore.Connections;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Http.Features;
using Microsoft.AspNetCore.Server.Kestrel.Transport.Sockets;
using Microsoft.Extensions.Logging;
using Microsoft.Extensions.Options;

namespace Ironwake.Services.Hosting;

/// <summary>
/// Admits connections, or closes them before it accepts the next. Each takes an open file and some memory, and without either
/// the process ends. When all places are taken, whoever has the most gives way to others, and matches last.
/// </summary>
internal sealed class Connections(ServicesOptions options, Limits limits, ILoggerFactory loggers)
    : IConnectionListenerFactory, IConnectionListenerFactorySelector
{
    /// <summary>How many players of an address go on with their matches while others wait for a place.</summary>
    private const int SafeMatches = 20;

    /// <summary>So many may still be closing when their places are taken again.</summary>
    private const int MostLeaving = 50;

    /// <summary>What each may send ahead, in bytes. It lies in memory until it is its turn.</summary>
    private const int MostUnread = 64 * 1024;

    /// <summary>Between two words to the operator.</summary>
    private static readonly TimeSpan FullPause = TimeSpan.FromMinutes(10);

    private readonly Lock _gate = new();
    private readonly SocketTransportFactory _sockets = new(Options.Create(new SocketTransportOptions { MaxReadBufferSize = MostUnread }), loggers);
    private readonly ILogger _log = loggers.CreateLogger<Connections>();

    /// <summary>Those of each address, the newest last, without those that had to give way.</summary>
    private readonly Dictionary<string, List<ConnectionContext>> _requests = [], _matches = [];
    private int _numOfOpen;
    private long _fullToldUntil;

    public bool CanBind(EndPoint endpoint) => _sockets.CanBind(endpoint);

    public async ValueTask<IConnectionListener> BindAsync(EndPoint endpoint, CancellationToken cancellationToken) =>
        new Listener(this, await _sockets.BindAsync(endpoint, cancellationToken));

    /// <summary>Hands on a connection that was admitted, and gives its place free when it is closed.</summary>
    public async Task Serve(ConnectionContext connection, ConnectionDelegate next)
    {
        connection.Features.Set(connection);
        try
        {
            await next(connection);
        }
        finally
        {
            // Its file is open until then.
            await connection.DisposeAsync();
            Forget(connection);
        }
    }

    /// <summary>The request's connection carries a match from now on.</summary>
    public void NoteMatch(HttpContext context)
    {
        ConnectionContext connection = context.Features.GetRequiredFeature<ConnectionContext>();
        lock (_gate)
        {
            if (Remove(_requests, connection))
                Add(_matches, connection);
        }
    }

    private static string GetOrigin(ConnectionContext connection) => Limits.GetOrigin((connection.RemoteEndPoint as IPEndPoint)?.Address);

    private static int Count(Dictionary<string, List<ConnectionContext>> byOrigin, string origin) => byOrigin.GetValueOrDefault(origin)?.Count ?? 0;

    private static void Add(Dictionary<string, List<ConnectionContext>> byOrigin, ConnectionContext connection)
    {
        string origin = GetOrigin(connection);
        if (!byOrigin.TryGetValue(origin, out List<ConnectionContext>? own))
            byOrigin.Add(origin, own = []);
        own.Add(connection);
    }

    private static bool Remove(Dictionary<string, List<ConnectionContext>> byOrigin, ConnectionContext connection)
    {
        string origin = GetOrigin(connection);
        if (!byOrigin.TryGetValue(origin, out List<ConnectionContext>? own) || !own.Remove(connection))
            return false;

        if (own.Count == 0)
            byOrigin.Remove(origin);
        return true;
    }

    /// <summary>Closes the newest connection of the address with the most, if it has more than so many.</summary>
    private static bool CloseNewest(Dictionary<string, List<ConnectionContext>> byOrigin, int safe)
    {
        List<ConnectionContext>? most = byOrigin.Values.MaxBy(connections => connections.Count);
        if (most is null || most.Count <= safe)
            return false;

        ConnectionContext newest = most[^1];
        newest.Abort();
        return Remove(byOrigin, newest);
    }

    private bool Admit(ConnectionContext connection)
    {
        string origin = GetOrigin(connection);
        lock (_gate)
        {
            int numOfRequests = Count(_requests, origin), number = numOfRequests + Count(_matches, origin);
            if (!limits.IsBehindProxy && number >= options.ConnectionsPerAddress
                || _numOfOpen >= options.Connections && !MakeRoom(numOfRequests + 1, number + 1))
                return false;

            Add(_requests, connection);
            _numOfOpen++;
            return true;
        }
    }

    /// <summary>Nobody gives way to an address that would then have more than theirs.</summary>
    /// <param name="numOfRequests">Of the newcomer's address, the newcomer included.</param>
    /// <param name="number">The same, with its matches.</param>
    private bool MakeRoom(int numOfRequests, int number)
    {
        TellFull();
        return _numOfOpen < options.Connections + MostLeaving
            && (CloseNewest(_requests, numOfRequests) || CloseNewest(_matches, Math.Max(SafeMatches, number)));
    }

    private void Forget(ConnectionContext connection)
    {
        lock (_gate)
        {
            _numOfOpen--;
            _ = Remove(_requests, connection) || Remove(_matches, connection);
        }
    }

    private void TellFull()
    {
        if (Environment.TickCount64 < _fullToldUntil)
            return;

        _fullToldUntil = Environment.TickCount64 + (long)FullPause.TotalMilliseconds;
        _log.LogWarning("All {Connections} connections are in use, and some are refused.", options.Connections);
    }

    private sealed class Listener(Connections connections, IConnectionListener sockets) : IConnectionListener
    {
        public EndPoint EndPoint => sockets.EndPoint;

        public async ValueTask<ConnectionContext?> AcceptAsync(CancellationToken cancellationToken)
        {
            while (await sockets.AcceptAsync(cancellationToken) is { } connection)
            {
                if (connections.Admit(connection))
                    return connection;
                await connection.DisposeAsync();
            }

            return null;
        }

        public ValueTask UnbindAsync(CancellationToken cancellationToken) => sockets.UnbindAsync(cancellationToken);

        public ValueTask DisposeAsync() => sockets.DisposeAsync();
    }
}
