using System.Net;
using System.Net.Sockets;
using System.Threading.RateLimiting;
using Ironwake.Online;
using Ironwake.Online.Protocol;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.RateLimiting;
using Microsoft.AspNetCore.Routing;
using Microsoft.AspNetCore.Server.Kestrel.Core;
using Microsoft.Extensions.DependencyInjection;

namespace Ironwake.Services.Hosting;

/// <summary>Keeps a single player, or a single address with many accounts, from using up what is there for all.</summary>
/// <param name="isBehindProxy">All connections then come from the proxy, and only requests tell whose they are.</param>
internal sealed class Limits(ServicesOptions options, bool isBehindProxy)
{
    /// <summary>In bytes. The longest, with a saved game, has some 15,000.</summary>
    private const int LongestRequest = 64 * 1024;

    private const int BurstInS = 10;

    /// <summary>How many players of one address may ask as much as they like.</summary>
    private const int BusyPlayersPerAddress = 5;

    /// <summary>Of one player. Their link to the relay counts too.</summary>
    private const int MostRequestsAtOnce = 10, MostWaitingRequests = 200;

    /// <summary>
    /// Of what concerns lobbies. All servers change them one after another, and their lists lie in memory for as long as somebody
    /// takes to read them.
    /// </summary>
    private const int MostForLobbiesPerPlayer = 1, MostForLobbiesPerAddress = 5;

    private static readonly TimeSpan Second = TimeSpan.FromSeconds(1);

    /// <summary>Before a refusal. Who had it at once could ask some thousand times a second, and refusing has its price too.</summary>
    private static readonly TimeSpan FloodPause = TimeSpan.FromMilliseconds(100);

    private static readonly TimeSpan NewAccountPause = TimeSpan.FromMinutes(1);

    /// <summary>The game itself waits no longer for an answer.</summary>
    private static readonly MinDataRate SlowestReader = new(bytesPerSecond: 8 * 1024, gracePeriod: TimeSpan.FromSeconds(15));

    private readonly PartitionedRateLimiter<string> _newAccounts = PartitionedRateLimiter.Create<string, string>(address =>
        RateLimitPartition.GetTokenBucketLimiter(address, _ => new TokenBucketRateLimiterOptions
        {
            TokenLimit = options.NewAccountsAtOnce, TokensPerPeriod = 1, ReplenishmentPeriod = NewAccountPause,
        }));

    public bool IsBehindProxy => isBehindProxy;

    /// <summary>A single line with IPv6 may have 65,536 networks, and all share the first six bytes.</summary>
    public static string GetOrigin(IPAddress? address) => address switch
    {
        null => "",
        { IsIPv4MappedToIPv6: true } => $"{address.MapToIPv4()}",
        { AddressFamily: AddressFamily.InterNetworkV6 } => Convert.ToHexString(address.GetAddressBytes(), 0, 6),
        _ => $"{address}",
    };

    public static string GetAddress(HttpContext context) => GetOrigin(context.Connection.RemoteIpAddress);

    public void Apply(KestrelServerOptions kestrel)
    {
        kestrel.AddServerHeader = false;
        kestrel.Limits.MaxRequestBodySize = LongestRequest;
        kestrel.Limits.MinResponseDataRate = SlowestReader;
        Connections connections = kestrel.ApplicationServices.GetRequiredService<Connections>();
        kestrel.ConfigureEndpointDefaults(endpoint =>
        {
            // A connection of a later kind carries a hundred requests at once.
            endpoint.Protocols = HttpProtocols.Http1;
            endpoint.Use(next => connection => connections.Serve(connection, next));
        });
    }

    public void Apply(RateLimiterOptions limiter)
    {
        // What a flooder is refused by the first costs their address nothing, and so no other player there.
        limiter.GlobalLimiter = PartitionedRateLimiter.CreateChained(
            LimitRate(context => GetPlayer(context) ?? GetAddress(context), options.RequestsPerSecond),
            LimitRate(GetAddress, BusyPlayersPerAddress * options.RequestsPerSecond),
            LimitAtOnce(GetPlayer, MostRequestsAtOnce),
            LimitAtOnce(context => IsForLobbies(context) ? GetPlayer(context) : null, MostForLobbiesPerPlayer),
            LimitAtOnce(context => IsForLobbies(context) ? GetAddress(context) : null, MostForLobbiesPerAddress));
        limiter.OnRejected = async (rejected, aborted) =>
        {
            // A connection that has to give way keeps its place until then, and a proxy's are there for everybody.
            if (!isBehindProxy)
                await Task.Delay(FloodPause, aborted).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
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

    private static bool IsForLobbies(HttpContext context) =>
        (context.GetEndpoint() as RouteEndpoint)?.RoutePattern.RawText?.StartsWith(Routes.Lobbies, StringComparison.Ordinal) == true;

    private static PartitionedRateLimiter<HttpContext> LimitRate(Func<HttpContext, string> getKey, int perSecond) =>
        PartitionedRateLimiter.Create<HttpContext, string>(context => RateLimitPartition.GetTokenBucketLimiter(getKey(context), _ =>
            new TokenBucketRateLimiterOptions { TokenLimit = BurstInS * perSecond, TokensPerPeriod = perSecond, ReplenishmentPeriod = Second }));

    /// <param name="getKey">Gives null for a request that isn't limited.</param>
    private static PartitionedRateLimiter<HttpContext> LimitAtOnce(Func<HttpContext, string?> getKey, int most) =>
        PartitionedRateLimiter.Create<HttpContext, string>(context => getKey(context) is { } key
            ? RateLimitPartition.GetConcurrencyLimiter(key, _ => new ConcurrencyLimiterOptions { PermitLimit = most, QueueLimit = MostWaitingRequests })
            : RateLimitPartition.GetNoLimiter(""));
}
