using System.Globalization;
using System.Net;
using System.Security.Cryptography.X509Certificates;
using System.Threading.RateLimiting;
using Ironwake.Online;
using Ironwake.Online.Client;
using Ironwake.Services.Accounts;
using Ironwake.Services.Configuration;
using Ironwake.Services.Economy;
using Ironwake.Services.Leaderboards;
using Ironwake.Services.Lobbies;
using Ironwake.Services.Relay;
using Ironwake.Services.Saves;
using Ironwake.Services.Storage;
using Microsoft.AspNetCore.Authentication.BearerToken;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.DataProtection;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.RateLimiting;
using Microsoft.Extensions.Configuration;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Hosting;
using Microsoft.Extensions.Logging;

namespace Ironwake.Services.Hosting;

/// <summary>The running services, on their ports.</summary>
public sealed class ServicesHost : IAsyncDisposable
{
    private const int LongestRequest = 512 * 1024;
    private const int BurstInS = 10;

    /// <summary>Of one player. An answer lies in memory for as long as they take to read it. Their link to the relay counts too.</summary>
    private const int MostRequestsAtOnce = 10, MostWaitingRequests = 200;

    private static readonly TimeSpan ShutdownLimit = TimeSpan.FromSeconds(2);

    private readonly WebApplication _app;
    private readonly Database _database;
    private readonly X509Certificate2? _ownCertificate;

    private ServicesHost(WebApplication app, Database database, X509Certificate2? ownCertificate) =>
        (_app, _database, _ownCertificate) = (app, database, ownCertificate);

    /// <summary>What players pass to their game, for each address on which the services listen.</summary>
    public IReadOnlyList<ServerAddress> Addresses { get; private set; } = [];

    /// <summary>Starts the services within another program, whose signals, console and configuration they leave alone.</summary>
    /// <param name="url">Port 0 takes a free one.</param>
    public static Task<ServicesHost> StartAsync(string url, ServicesOptions options)
    {
        WebApplicationBuilder builder = WebApplication.CreateEmptyBuilder(new WebApplicationOptions { ContentRootPath = AppContext.BaseDirectory });
        builder.WebHost.UseKestrelCore().UseKestrelHttpsConfiguration().UseUrls(url);
        builder.Services.AddRoutingCore().AddSingleton<IHostLifetime, GuestLifetime>();

        // A start that fails is the caller's to report: two copies of the game may try for the port at once.
        builder.Logging.AddProvider(new EngineLog()).AddFilter("Microsoft.Extensions.Hosting", LogLevel.None);
        return StartAsync(builder, options);
    }

    /// <exception cref="FormatException">They would listen beyond this machine without encryption.</exception>
    public static async Task<ServicesHost> StartAsync(WebApplicationBuilder builder, ServicesOptions options)
    {
        foreach (string url in builder.Configuration[WebHostDefaults.ServerUrlsKey]?.Split(';', StringSplitOptions.RemoveEmptyEntries) ?? [])
            RefuseUnencrypted(url);

        Database database = await Database.Open(options);
        ServerKeys keys = new(database);
        X509Certificate2? certificate = NeedsOwnCertificate(builder.Configuration) ? await keys.GetCertificate() : null;
        builder.WebHost.ConfigureKestrel(kestrel =>
        {
            kestrel.AddServerHeader = false;
            kestrel.Limits.MaxRequestBodySize = LongestRequest;
            if (certificate is not null)
                kestrel.ConfigureHttpsDefaults(https => https.ServerCertificate = certificate);
        });
        AddServices(builder, options, database, keys);

        ServicesHost host = new(builder.Build(), database, certificate);
        try
        {
            await host.Start();
            return host;
        }
        catch
        {
            await host.DisposeAsync();
            throw;
        }
    }

    /// <summary>Ends when the program is told to end.</summary>
    public Task WaitForShutdownAsync() => _app.WaitForShutdownAsync();

    public async ValueTask DisposeAsync()
    {
        await _app.StopAsync();
        await _app.DisposeAsync();
        _database.Dispose();
        _ownCertificate?.Dispose();
    }

    private static void RefuseUnencrypted(string url)
    {
        bool isLocal = Uri.TryCreate(url, UriKind.Absolute, out Uri? address) && address.IsLoopback;
        if (!isLocal && !url.Trim().StartsWith("https:", StringComparison.OrdinalIgnoreCase))
            throw new FormatException($"{url} reaches beyond this machine, where there is only https.");
    }

    private static bool NeedsOwnCertificate(IConfiguration configuration) =>
        configuration[WebHostDefaults.ServerUrlsKey]?.Contains("https:", StringComparison.OrdinalIgnoreCase) == true
        && !configuration.GetSection("Kestrel:Certificates:Default").Exists();

    private static void AddServices(WebApplicationBuilder builder, ServicesOptions options, Database database, ServerKeys keys)
    {
        // Its warning is that token keys are no better guarded than the database that holds them.
        builder.Logging.AddFilter("Microsoft", LogLevel.Warning).AddFilter("Microsoft.AspNetCore.DataProtection", LogLevel.Error);
        builder.Services.AddDataProtection().SetApplicationName(nameof(Ironwake)).AddKeyManagementOptions(ring => ring.XmlRepository = keys);
        builder.Services.AddAuthentication(BearerTokenDefaults.AuthenticationScheme).AddBearerToken(tokens => tokens.TimeProvider = options.Time);
        builder.Services
            .Configure<HostOptions>(host => host.ShutdownTimeout = ShutdownLimit)
            .AddRateLimiter(limiter => LimitRequests(limiter, options.RequestsPerSecond))
            .AddSingleton(options)
            .AddSingleton(database)
            .AddSingleton<AccountService>()
            .AddSingleton<SaveService>()
            .AddSingleton<ConfigurationService>()
            .AddSingleton<EconomyService>()
            .AddSingleton<LeaderboardService>()
            .AddSingleton<LobbyService>()
            .AddSingleton<AllocationService>()
            .AddSingleton<RelayService>();
    }

    private static void LimitRequests(RateLimiterOptions limiter, int perSecond)
    {
        TimeSpan period = TimeSpan.FromSeconds(1);
        limiter.GlobalLimiter = PartitionedRateLimiter.CreateChained(
            PartitionedRateLimiter.Create<HttpContext, string>(context => RateLimitPartition.GetTokenBucketLimiter(
                context.User.Identity?.Name ?? $"{context.Connection.RemoteIpAddress}",
                _ => new TokenBucketRateLimiterOptions { TokenLimit = BurstInS * perSecond, TokensPerPeriod = perSecond, ReplenishmentPeriod = period })),
            PartitionedRateLimiter.Create<HttpContext, string>(context => context.User.Identity?.Name is { } player
                ? RateLimitPartition.GetConcurrencyLimiter(
                    player, _ => new ConcurrencyLimiterOptions { PermitLimit = MostRequestsAtOnce, QueueLimit = MostWaitingRequests })
                : RateLimitPartition.GetNoLimiter("")));
        limiter.OnRejected = (rejected, _) =>
        {
            rejected.HttpContext.Response.Headers.RetryAfter = period.TotalSeconds.ToString(CultureInfo.InvariantCulture);
            return new ValueTask(Endpoints.Refuse(rejected.HttpContext, new Refusal(ErrorCodes.RateLimited, "Too many requests.")));
        };
    }

    private async Task Start()
    {
        _app.UseRouting().UseAuthentication().UseRateLimiter().UseWebSockets();
        new Endpoints(_app).MapAll();

        // Makes the first token key now, so that servers that start later find it.
        _app.Services.GetRequiredService<AccountService>().CreateToken("");
        await _app.StartAsync();
        Addresses = [.. _app.Urls.Select(Describe)];
    }

    private ServerAddress Describe(string url)
    {
        // Kestrel's own section of the configuration may have named further ones.
        RefuseUnencrypted(url);
        UriBuilder address = new(url);
        if (address.Host is "0.0.0.0" or "[::]")
            address.Host = Dns.GetHostName();
        if (address.Scheme == Uri.UriSchemeHttps && _ownCertificate is not null)
            address.Fragment = ServerAddress.GetFingerprint(_ownCertificate);
        return ServerAddress.Parse(address.ToString());
    }

    /// <summary>The usual lifetime would swallow the signal that is to end the program around it.</summary>
    private sealed class GuestLifetime : IHostLifetime
    {
        public Task WaitForStartAsync(CancellationToken cancellationToken) => Task.CompletedTask;

        public Task StopAsync(CancellationToken cancellationToken) => Task.CompletedTask;
    }
}
