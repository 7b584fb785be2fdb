using System.Net;
using System.Security.Cryptography.X509Certificates;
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
using Microsoft.AspNetCore.Connections;
using Microsoft.AspNetCore.DataProtection;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.HttpOverrides;
using Microsoft.Extensions.Configuration;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Hosting;
using Microsoft.Extensions.Logging;

namespace Ironwake.Services.Hosting;

/// <summary>The running services, on their ports.</summary>
public sealed class ServicesHost : IAsyncDisposable
{
    /// <summary>With it the framework believes a proxy that says who calls, and by which name they know the server.</summary>
    private const string ProxySetting = "ForwardedHeaders_Enabled";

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
        builder.Logging.AddProvider(new EngineLog());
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
        Limits limits = new(options, isBehindProxy: builder.Configuration.GetValue<bool>(ProxySetting));
        builder.WebHost.ConfigureKestrel(kestrel =>
        {
            limits.Apply(kestrel);
            if (certificate is not null)
                kestrel.ConfigureHttpsDefaults(https => https.ServerCertificate = certificate);
        });
        AddServices(builder, options, database, keys, limits);

        WebApplication app = builder.Build();
        database.ReportTo(app.Services.GetRequiredService<ILogger<Database>>(), options.Time);
        ServicesHost host = new(app, database, certificate);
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

    /// <summary>The address of a socket file. Its rights decide who reaches the services, so they need no encryption.</summary>
    public static string GetUrlOfSocket(string path) => $"http://unix:{(OperatingSystem.IsWindows() ? "/" : "")}{path}";

    /// <summary>Ends when the program is told to end.</summary>
    public Task WaitForShutdownAsync() => _app.WaitForShutdownAsync();

    public async ValueTask DisposeAsync()
    {
        await _app.StopAsync();
        await _app.DisposeAsync();
        _database.Dispose();
        _ownCertificate?.Dispose();
    }

    private static bool IsSocket(string url) => BindingAddress.Parse(url).IsUnixPipe;

    private static void RefuseUnencrypted(string url)
    {
        bool isLocal = IsSocket(url) || Uri.TryCreate(url, UriKind.Absolute, out Uri? address) && address.IsLoopback;
        if (!isLocal && !url.Trim().StartsWith("https:", StringComparison.OrdinalIgnoreCase))
            throw new FormatException($"{url} reaches beyond this machine, where there is only https.");
    }

    private static bool NeedsOwnCertificate(IConfiguration configuration) =>
        configuration[WebHostDefaults.ServerUrlsKey]?.Contains("https:", StringComparison.OrdinalIgnoreCase) == true
        && !configuration.GetSection("Kestrel:Certificates:Default").Exists();

    private static void AddServices(WebApplicationBuilder builder, ServicesOptions options, Database database, ServerKeys keys, Limits limits)
    {
        // A start that fails is the caller's to report. The other's warning is that token keys are no better guarded than the database that holds them.
        builder.Logging.AddFilter("Microsoft", LogLevel.Warning)
            .AddFilter("Microsoft.Extensions.Hosting", LogLevel.None)
            .AddFilter("Microsoft.AspNetCore.DataProtection", LogLevel.Error);
        builder.Services.AddDataProtection().SetApplicationName(nameof(Ironwake)).AddKeyManagementOptions(ring => ring.XmlRepository = keys);
        builder.Services.AddAuthentication(BearerTokenDefaults.AuthenticationScheme).AddBearerToken(tokens => tokens.TimeProvider = options.Time);
        builder.Services
            .Configure<HostOptions>(host => host.ShutdownTimeout = ShutdownLimit)
            .PostConfigure<ForwardedHeadersOptions>(proxy => proxy.ForwardedHeaders |= ForwardedHeaders.XForwardedHost)
            .AddRateLimiter(limits.Apply)
            .AddSingleton(options)
            .AddSingleton(database)
            .AddSingleton(limits)
            .AddSingleton<Connections>()
            .AddSingleton<IConnectionListenerFactory>(services => services.GetRequiredService<Connections>())
            .AddSingleton<AccountService>()
            .AddSingleton<SaveService>()
            .AddSingleton<ConfigurationService>()
            .AddSingleton<EconomyService>()
            .AddSingleton<LeaderboardService>()
            .AddSingleton<LobbyService>()
            .AddSingleton<AllocationService>()
            .AddSingleton<RelayService>();
    }

    private async Task Start()
    {
        Connections connections = _app.Services.GetRequiredService<Connections>();
        _app.Use((context, next) =>
        {
            connections.NoteRequest(context);
            return next(context);
        });
        _app.Use(Endpoints.Receive);
        _app.UseRouting().UseAuthentication().UseRateLimiter().UseWebSockets();
        new Endpoints(_app).MapAll();

        // Makes the first token key now, so that servers that start later find it.
        _app.Services.GetRequiredService<AccountService>().CreateToken("");
        await _app.StartAsync();

        // On Windows the framework tells of a socket file without the slash by which it knows one.
        Addresses = [.. _app.Urls.Where(url => !url.Contains("://unix:")).Select(Describe)];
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
