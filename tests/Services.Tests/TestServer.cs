using System.Diagnostics;
using Ironwake.Data.Economy;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Storage;
using Ironwake.Online;
using Ironwake.Online.Client;
using Ironwake.Services.Hosting;
using Microsoft.Data.Sqlite;
using Npgsql;

namespace Ironwake.Services.Tests;

/// <summary>
/// The real services on a free port of this machine, with an empty database: SQLite, or a new schema in the PostgreSQL
/// that <see cref="PostgresVariable"/> names.
/// </summary>
public sealed class TestServer : IDisposable
{
    public const string PostgresVariable = "IRONWAKE_TEST_POSTGRES";

    /// <summary>How long a test waits for another thread, however slow the machine.</summary>
    public static readonly TimeSpan Patience = TimeSpan.FromSeconds(60);

    private readonly PersistentFolder _folder = PersistentFolder.Temporary();
    private readonly List<OnlineClient> _clients = [];
    private readonly MovedClock _clock = new();
    private ServicesHost? _host;

    /// <param name="change">Alters the options.</param>
    public TestServer(Func<ServicesOptions, ServicesOptions>? change = null, string scheme = "http")
    {
        StaticData.Initialise();

        // A test's game asks as fast as its frames go.
        Options = Emptied(new ServicesOptions
        {
            DataFolder = "", Purchases = ShopItemKind.CreatePurchaseDefinitions(), Time = _clock,
            RequestsPerSecond = 100_000, ConnectionsPerAddress = 100_000, NewAccountsAtOnce = 100_000,
        });
        Options = change?.Invoke(Options) ?? Options;
        Address = Listen($"{scheme}://127.0.0.1:0");
    }

    public ServerAddress Address { get; }

    public ServicesOptions Options { get; private set; }

    /// <summary>A client that isn't signed in yet. Clients of one profile are one player, as on two devices.</summary>
    public OnlineClient CreateClient(string profile = "")
    {
        _clients.Add(new OnlineClient(Address, _folder, profile));
        return _clients[^1];
    }

    public async Task<OnlineClient> SignIn(string profile = "")
    {
        OnlineClient client = CreateClient(profile);
        await client.Initialise("production");
        await client.SignIn.SignInAnonymously();
        return client;
    }

    /// <summary>Runs one frame, once all answers have come. The game's time stands still meanwhile, so none of its limits runs out.</summary>
    public void Advance(GameHost host)
    {
        host.TakeMainThread();
        Stopwatch waiting = Stopwatch.StartNew();
        while (_clients.Exists(client => client.IsBusy) && waiting.Elapsed < Patience)
        {
            Thread.Sleep(1);
            host.MainThread.Pump();
        }

        host.Advance();
    }

    /// <summary>Runs frames in that way until something is true, for a minute of the game's time at most.</summary>
    public void AdvanceUntil(GameHost host, Func<bool> isTrue)
    {
        for (float end = host.Clock.RealTime + (float)Patience.TotalSeconds; !isTrue(); Advance(host))
            Assert.True(host.Clock.RealTime < end, "Waited in vain.");
    }

    /// <summary>Lets lobbies, allocations and tokens grow older.</summary>
    public void MoveClock(TimeSpan time) => _clock.Offset += time;

    public void Stop()
    {
        if (_host is { } host)
            Task.Run(() => host.DisposeAsync().AsTask()).Wait();
        _host = null;
    }

    /// <summary>Starts again on the same port.</summary>
    public void Restart(bool losesData = false)
    {
        Stop();
        Options = losesData ? Emptied(Options) : Options;
        Listen(Address.Uri.ToString());
    }

    public void Dispose()
    {
        if (_clients.Contains(OnlineServices.Current))
            OnlineServices.Reset();
        _clients.ForEach(client => client.Dispose());
        Stop();

        // Windows deletes no open file, and one stays open if the services could not start.
        SqliteConnection.ClearAllPools();
        Directory.Delete(_folder.Path, recursive: true);
    }

    private ServerAddress Listen(string url)
    {
        _host = Task.Run(() => ServicesHost.StartAsync(url, Options)).GetAwaiter().GetResult();
        return _host.Addresses[0];
    }

    private ServicesOptions Emptied(ServicesOptions options)
    {
        string name = $"test_{Guid.NewGuid():N}";
        if (Environment.GetEnvironmentVariable(PostgresVariable) is not [_, ..] postgres)
            return options with { DataFolder = _folder.PathOf(name) };

        using NpgsqlDataSource source = NpgsqlDataSource.Create(postgres);
        source.CreateCommand($"CREATE SCHEMA {name}").ExecuteNonQuery();
        return options with { DataFolder = _folder.PathOf(name), Postgres = $"{postgres};Search Path={name}" };
    }

    /// <summary>Stands still unless it is moved, so that nothing grows old on a slow machine.</summary>
    private sealed class MovedClock : TimeProvider
    {
        private readonly DateTimeOffset _start = DateTimeOffset.UtcNow;

        public TimeSpan Offset { get; set; }

        public override DateTimeOffset GetUtcNow() => _start + Offset;
    }
}
