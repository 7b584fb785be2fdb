using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Threading.RateLimiting;
using Ironwake.Online;
using Ironwake.Online.Protocol;
using Microsoft.AspNetCore.Connections;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.RateLimiting;
using Microsoft.AspNetCore.Routing;
using Microsoft.AspNetCore.Server.Kestrel.Core;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Logging;

namespace Ironwake.Services.Hosting;

/// <summary>Keeps a single player, or a single address with many accounts, from using up what is there for all.</summary>
/// <param name="isBehindProxy">All connections then come from the proxy, and only requests tell whose they are.</param>
internal sealed class Limits(ServicesOptions options, bool isBehindProxy)
{
    private const int LongestRequest = 256 * 1024;
    private const int BurstInS = 10;

    /// <summary>How many players of one address may ask as much as they like.</summary>
    private const int BusyPlayersPerAddress = 5;

    /// <summary>Of one player. Their link to the relay counts too.</summary>
    private const int MostRequestsAtOnce = 10, MostWaitingRequests = 200;

    /// <summary>Saved games are the one big answer, and lie in memory for as long as somebody takes to read them.</summary>
    private const int MostLoadsPerPlayer = 1, MostLoadsPerAddress = 5, MostWaitingLoads = 50;

    private static readonly TimeSpan Second = TimeSpan.FromSeconds(1);

    /// <summary>Before a refusal. Who had it at once could ask some thousand times a second, and refusing has its price too.</summary>
    private static readonly TimeSpan FloodPause = TimeSpan.FromMilliseconds(100);
    private static readonly TimeSpan NewAccountPause = TimeSpan.FromMinutes(1);

    /// <summary>Between two words to the operator.</summary>
    private static readonly TimeSpan FullPause = TimeSpan.FromMinutes(10);

    /// <summary>The game itself waits no longer for an answer.</summary>
    private static readonly MinDataRate SlowestReader = new(bytesPerSecond: 8 * 1024, gracePeriod: TimeSpan.FromSeconds(15));

    private readonly PartitionedRateLimiter<string> _newAccounts = PartitionedRateLimiter.Create<string, string>(address =>
        RateLimitPartition.GetTokenBucketLimiter(address, _ => new TokenBucketRateLimiterOptions
        {
            TokenLimit = options.NewAccountsAtOnce, TokensPerPeriod = 1, ReplenishmentPeriod = NewAccountPause,
        }));

    private readonly ConcurrentDictionary<string, int> _connectionsByOrigin = new();
    private int _numOfConnections;
    private long _fullToldUntil;

    public void Apply(KestrelServerOptions kestrel)
    {
        kestrel.AddServerHeader = false;
        kestrel.Limits.MaxRequestBodySize = LongestRequest;
        kestrel.Limits.MinResponseDataRate = SlowestReader;
        ILogger log = kestrel.ApplicationServices.GetRequiredService<ILogger<Limits>>();
        kestrel.ConfigureEndpointDefaults(endpoint =>
        {
            // A connection of a later kind carries a hundred requests at once.
            endpoint.Protocols = HttpProtocols.Http1;
            endpoint.Use(next => connection => Admit(connection, next, log));
        });
    }

    public void Apply(RateLimiterOptions limiter)
    {
        // What a flooder is refused by the first costs their address nothing, and so no other player there.
        limiter.GlobalLimiter = PartitionedRateLimiter.CreateChained(
            LimitRate(context => GetPlayer(context) ?? GetAddress(context), options.RequestsPerSecond),
            LimitRate(GetAddress, BusyPlayersPerAddress * options.RequestsPerSecond),
            LimitAtOnce(GetPlayer, MostRequestsAtOnce, MostWaitingRequests),
            LimitAtOnce(context => IsLoad(context) ? GetPlayer(context) : null, MostLoadsPerPlayer, MostWaitingLoads),
            LimitAtOnce(context => IsLoad(context) ? GetAddress(context) : null, MostLoadsPerAddress, MostWaitingLoads));
        limiter.OnRejected = async (rejected, _) =>
        {
            await Task.Delay(FloodPause, CancellationToken.None);
            await Endpoints.Refuse(rejected.HttpContext, TooMany("Too many requests.", Second));
        };
    }

    public void RefuseTooManyAccounts(HttpContext context)
    {
        if (!_newAccounts.AttemptAcquire(GetAddress(context)).IsAcquired)
            throw TooMany("Too many new players come from this address.", NewAccountPause);
    }

    private static Refusal TooMany(string reason, TimeSpan pause) => new(ErrorCodes.RateLimited, reason) { RetryAfter = pause };

    private static string? GetPlayer(HttpContext context) => context.User.Identity?.Name;

    private static string GetAddress(HttpContext context) => GetOrigin(context.Connection.RemoteIpAddress);

    /// <summary>Whoever has one IPv6 address has the whole network that its first half names.</summary>
    private static string GetOrigin(IPAddress? address) => address switch
    {
        null => "",
        { IsIPv4MappedToIPv6: true } => $"{address.MapToIPv4()}",
        { AddressFamily: AddressFamily.InterNetworkV6 } => Convert.ToHexString(address.GetAddressBytes(), 0, 8),
        _ => $"{address}",
    };

    private static bool IsLoad(HttpContext context) => (context.GetEndpoint() as RouteEndpoint)?.RoutePattern.RawText == Routes.LoadSaves.Path;

    private static PartitionedRateLimiter<HttpContext> LimitRate(Func<HttpContext, string> getKey, int perSecond) =>
        PartitionedRateLimiter.Create<HttpContext, string>(context => RateLimitPartition.GetTokenBucketLimiter(getKey(context), _ =>
            new TokenBucketRateLimiterOptions { TokenLimit = BurstInS * perSecond, TokensPerPeriod = perSecond, ReplenishmentPeriod = Second }));

    /// <param name="getKey">Gives null for a request that isn't limited.</param>
    private static PartitionedRateLimiter<HttpContext> LimitAtOnce(Func<HttpContext, string?> getKey, int most, int mostWaiting) =>
        PartitionedRateLimiter.Create<HttpContext, string>(context => getKey(context) is { } key
            ? RateLimitPartition.GetConcurrencyLimiter(key, _ => new ConcurrencyLimiterOptions { PermitLimit = most, QueueLimit = mostWaiting })
            : RateLimitPartition.GetNoLimiter(""));

    /// <remarks>A connection that isn't handed on is closed. Each takes an open file and some memory, and without either the process ends.</remarks>
    private async Task Admit(ConnectionContext connection, ConnectionDelegate next, ILogger log)
    {
        string origin = GetOrigin((connection.RemoteEndPoint as IPEndPoint)?.Address);
        int numOfOrigin = _connectionsByOrigin.AddOrUpdate(origin, 1, (_, number) => number + 1);
        try
        {
            if (Interlocked.Increment(ref _numOfConnections) > options.Connections)
                TellFull(log);
            else if (isBehindProxy || numOfOrigin <= options.ConnectionsPerAddress)
                await next(connection);
        }
        finally
        {
            Interlocked.Decrement(ref _numOfConnections);
            if (_connectionsByOrigin.AddOrUpdate(origin, 0, (_, number) => number - 1) == 0)
                _connectionsByOrigin.TryRemove(KeyValuePair.Create(origin, 0));
        }
    }

    private void TellFull(ILogger log)
    {
        long now = Environment.TickCount64, due = Interlocked.Read(ref _fullToldUntil);
        if (now >= due && Interlocked.CompareExchange(ref _fullToldUntil, now + (long)FullPause.TotalMilliseconds, due) == due)
            log.LogWarning("All {Connections} connections are in use, and further ones are refused.", options.Connections);
    }
}
