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
/// the process ends. When all places are taken, the address with the most gives way to others, and its matches last.
/// </summary>
internal sealed class Connections(ServicesOptions options, Limits limits, ILoggerFactory loggers)
    : IConnectionListenerFactory, IConnectionListenerFactorySelector
{
    /// <summary>Links to the relay that an address keeps, whoever waits for a place: one for each player of a student hall.</summary>
    private const int SafeMatches = 40;

    /// <summary>What it gets once matches take up four fifths of all places: a household's. Else a dozen addresses could have them all.</summary>
    private const int LateMatches = 4;

    /// <summary>So many may still be closing when their places are taken again.</summary>
    private const int MostLeaving = 50;

    /// <summary>What each may send ahead, in bytes. It lies in memory until it is its turn.</summary>
    private const int MostUnread = 64 * 1024;

    /// <summary>Between two words to the operator.</summary>
    private static readonly TimeSpan FullPause = TimeSpan.FromMinutes(10);

    private readonly Lock _gate = new();
    private readonly SocketTransportFactory _sockets = new(Options.Create(new SocketTransportOptions { MaxReadBufferSize = MostUnread }), loggers);
    private readonly ILogger _log = loggers.CreateLogger<Connections>();

    /// <summary>Whoever has been silent for longest is first. Those that had to give way are gone.</summary>
    private readonly List<Place> _places = [];
    private int _numOfOpen;
    private long _fullToldUntil;

    public bool CanBind(EndPoint endpoint) => _sockets.CanBind(endpoint);

    public async ValueTask<IConnectionListener> BindAsync(EndPoint endpoint, CancellationToken cancellationToken) =>
        new Listener(this, await _sockets.BindAsync(endpoint, cancellationToken));

    /// <summary>Hands on a connection that was admitted, and gives its place free when it is closed.</summary>
    public async Task Serve(ConnectionContext connection, ConnectionDelegate next)
    {
        try
        {
            await next(connection);
        }
        finally
        {
            // Its file is open until then.
            await connection.DisposeAsync();
            lock (_gate)
            {
                _numOfOpen--;
                _places.Remove(connection.Features.GetRequiredFeature<Place>());
            }
        }
    }

    /// <summary>Behind a proxy, a connection belongs to whoever sent the latest request.</summary>
    public void NoteRequest(HttpContext context)
    {
        Place place = context.Features.GetRequiredFeature<Place>();
        lock (_gate)
        {
            if (!_places.Remove(place))
                return;

            place.Address = Limits.GetAddress(context);
            _places.Add(place);
        }
    }

    /// <summary>Lets the request's connection carry a match from now on, unless places are scarce and its address has enough.</summary>
    public bool TryAdmitMatch(HttpContext context)
    {
        Place place = context.Features.GetRequiredFeature<Place>();
        lock (_gate)
        {
            Place[] matches = [.. _places.Where(other => other.IsMatch)];
            return place.IsMatch = matches.Length < options.Connections * 4 / 5 || matches.Count(other => other.Address == place.Address) < LateMatches;
        }
    }

    /// <summary>What an address has, as far as it counts when places are scarce.</summary>
    private static int Weigh(IEnumerable<Place> places)
    {
        int numOfMatches = places.Count(place => place.IsMatch);
        return places.Count() - Math.Min(numOfMatches, SafeMatches);
    }

    private bool Admit(ConnectionContext connection)
    {
        Place place = new(connection) { Address = limits.IsBehindProxy ? "" : Limits.GetOrigin((connection.RemoteEndPoint as IPEndPoint)?.Address) };
        connection.Features.Set(place);
        lock (_gate)
        {
            Place[] own = [.. _places.Where(other => other.Address == place.Address)];
            if (own.Length >= options.ConnectionsPerAddress && !limits.IsBehindProxy || _numOfOpen >= options.Connections && !MakeRoom(own))
                return false;

            _places.Add(place);
            _numOfOpen++;
            return true;
        }
    }

    /// <summary>Closes a connection of the address with the most, or one of the newcomer's own if that would then have more.</summary>
    private bool MakeRoom(Place[] own)
    {
        TellFull();
        if (_numOfOpen >= options.Connections + MostLeaving)
            return false;

        IEnumerable<Place>? most = _places.GroupBy(place => place.Address).MaxBy(Weigh);
        Place? leaving = most is not null && Weigh(most) > Weigh(own) + 1
            ? most.FirstOrDefault(place => !place.IsMatch) ?? most.Last()
            : own.FirstOrDefault(place => !place.IsMatch);
        leaving?.Connection.Abort();
        return leaving is not null && _places.Remove(leaving);
    }

    private void TellFull()
    {
        if (Environment.TickCount64 < _fullToldUntil)
            return;

        _fullToldUntil = Environment.TickCount64 + (long)FullPause.TotalMilliseconds;
        _log.LogWarning("All {Connections} connections are in use, and some are refused.", options.Connections);
    }

    private sealed class Place(ConnectionContext connection)
    {
        public ConnectionContext Connection => connection;

        public required string Address { get; set; }

        public bool IsMatch { get; set; }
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
