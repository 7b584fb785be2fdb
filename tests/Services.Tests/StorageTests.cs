using System.Collections.Concurrent;
using System.Data.Common;
using System.Net;
using System.Net.Sockets;
using Ironwake.Engine;
using Ironwake.Engine.Network;
using Ironwake.Online;
using Ironwake.Online.Client;
using Microsoft.Data.Sqlite;
using Npgsql;

namespace Ironwake.Services.Tests;

/// <summary>What becomes of the database, and what players and operator hear of it.</summary>
public sealed class StorageTests : IDisposable
{
    private static readonly Dictionary<string, string> Save = new() { ["a"] = new('x', 50_000) };

    private readonly ConcurrentQueue<string> _warnings = new();

    public StorageTests() => Log.Written += NoteWarning;

    public void Dispose() => Log.Written -= NoteWarning;

    [Fact]
    public async Task ADatabaseOfAnEarlierVersionIsBroughtUpToDateAndOneOfALaterVersionLeftAlone()
    {
        using TestServer server = new();
        OnlineClient player = await server.SignIn();
        await player.Save.Put(Save);
        server.Stop();
        Execute(server.Options, "DROP TABLE schema_steps; ALTER TABLE relay_rooms ADD COLUMN ended_by TEXT");
        Execute(server.Options, "INSERT INTO scores SELECT player_id, 'duels', 1e300 FROM accounts");

        server.Restart();
        server.MoveClock(TimeSpan.FromDays(100));
        await server.SignIn("new");
        Assert.Equal(Save, await player.Save.Load(["a"]));
        Assert.Empty(await player.Boards.Scores("duels"));

        server.Stop();
        Execute(server.Options, "INSERT INTO schema_steps VALUES (1000)");
        Assert.Throws<InvalidOperationException>(() => server.Restart());
    }

    [Fact]
    public async Task APlayerWhomARestoredBackupLacksIsTakenUpAgain()
    {
        using TestServer server = new();
        OnlineClient player = await server.SignIn();
        Execute(server.Options, "DELETE FROM accounts");
        await player.SignIn.UpdatePlayerName("Newcomer");
        await player.Boards.AddScore("duels", 100);
        Assert.Equal("Newcomer", Assert.Single(await player.Boards.Scores("duels")).PlayerName);
    }

    [Theory]
    [InlineData("max_page_count = 1", "disk_full", "disk is full")]
    [InlineData("query_only = ON", "read_only_sql_transaction", "database")]
    public async Task ADiskThatIsFullOrOnlyReadIsToldToEachPlayerAndOnceToTheOperator(string pragma, string condition, string reason)
    {
        using TestServer server = new();
        OnlineClient player = await server.SignIn();
        RefuseWrites(server.Options, pragma, condition);
        for (int i = 0; i < 3; i++)
        {
            RequestFailedException refusal = await Assert.ThrowsAsync<RequestFailedException>(() => player.Save.Put(Save));
            Assert.Equal(503, refusal.ErrorCode);
            Assert.Contains(reason, refusal.Message);
            server.MoveClock(TimeSpan.FromMinutes(1));
            Assert.Empty(await player.Save.Keys());
        }

        Assert.Contains(reason, Assert.Single(_warnings));
    }

    [PostgresFact]
    public async Task ADatabaseThatIsAwayIsToldOnceAndUsedAgainWhenItIsBack()
    {
        using Door door = new();
        using TestServer server = new(options => options with { Postgres = door.StandBefore(options.Postgres!) });
        OnlineClient player = await server.SignIn();
        await Task.WhenAll(Enumerable.Range(0, 10).Select(_ => player.Save.Keys()));
        Match match = await Match.Arrange(player, await server.SignIn("guest"));
        await match.Connect();

        door.Close();
        for (int i = 0; i < 3; i++)
        {
            RequestFailedException refusal = await Assert.ThrowsAsync<RequestFailedException>(() => player.Save.Put(Save));
            Assert.Equal(503, refusal.ErrorCode);
            Assert.Contains("database", refusal.Message);
            Assert.False(await player.Probe(TestServer.Patience));
        }

        await match.AssertCarries();
        match.HostLink.Close();
        await Match.Expect(match.GuestLink, TransportEventKind.Left);
        Assert.Contains("The database is away", Assert.Single(_warnings));

        door.Open();
        await player.Save.Put(Save);
        server.MoveClock(TimeSpan.FromDays(-1));
        for (int i = 0; i < 10; i++)
        {
            server.MoveClock(TimeSpan.FromMinutes(1));
            await player.Save.Put(Save);
        }

        Assert.True(await player.Probe(TestServer.Patience));
        Assert.Contains("again", _warnings.ToArray()[1..].Single());
    }

    /// <remarks>PostgreSQL takes a hundred connections, and a lobby is changed by one request at a time.</remarks>
    [Fact]
    public async Task ARushOnTwoServersIsServedWhole()
    {
        using TestServer server = new(), other = new(_ => server.Options);
        OnlineClient[] players = await Task.WhenAll(Enumerable.Range(0, 60).Select(i => (i % 2 == 0 ? server : other).SignIn($"{i}")));
        await Task.WhenAll(players.SelectMany(player => Enumerable.Range(0, 5).SelectMany(_ => (Task[])
            [player.Lobbies.Create("Rush", 2, isPrivate: false, null, null), player.Lobbies.Query(16, null, null)])));
    }

    [Fact]
    public async Task ServersThatStartTogetherShareATokenKey()
    {
        using TestServer server = new();
        Execute(server.Options, "DELETE FROM server_keys WHERE kind = 'token'");
        foreach (TestServer other in await Task.WhenAll(Enumerable.Range(0, 4).Select(_ => Task.Run(() => new TestServer(_ => server.Options)))))
            other.Dispose();

        using DbConnection sql = Connect(server.Options);
        using DbCommand command = sql.CreateCommand();
        command.CommandText = "SELECT COUNT(*) FROM server_keys WHERE kind = 'token'";
        Assert.Equal(1L, command.ExecuteScalar());
    }

    private static DbConnection Connect(ServicesOptions options)
    {
        DbConnection sql = options.Postgres is { } postgres
            ? new NpgsqlConnection(postgres)
            : new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = Path.Combine(options.DataFolder, "services.db") }.ToString());
        sql.Open();
        return sql;
    }

    private static void Execute(ServicesOptions options, string text)
    {
        using DbConnection sql = Connect(options);
        Execute(sql, text);
    }

    private static void Execute(DbConnection sql, string text)
    {
        using DbCommand command = sql.CreateCommand();
        command.CommandText = text;
        command.ExecuteNonQuery();
    }

    /// <param name="pragma">For SQLite, where it is one connection's. The server's idle connections are the ones that this gets.</param>
    /// <param name="condition">PostgreSQL's name for the same.</param>
    private static void RefuseWrites(ServicesOptions options, string pragma, string condition)
    {
        if (options.Postgres is not null)
        {
            Execute(options, $"""
                CREATE FUNCTION refuse() RETURNS trigger LANGUAGE plpgsql AS $$ BEGIN RAISE {condition}; END $$;
                CREATE TRIGGER refusal BEFORE INSERT ON saves EXECUTE FUNCTION refuse()
                """);
            return;
        }

        List<DbConnection> all = [.. Enumerable.Range(0, 10).Select(_ => Connect(options))];
        foreach (DbConnection sql in all)
            Execute(sql, $"PRAGMA {pragma}");
        all.ForEach(sql => sql.Dispose());
    }

    private void NoteWarning(LogLine line)
    {
        if (line.Level != LogLevel.Information)
            _warnings.Enqueue(line.Text);
    }

    /// <summary>Between a server and its PostgreSQL.</summary>
    private sealed class Door : IDisposable
    {
        private readonly List<TcpClient> _links = [];
        private TcpListener _listener = new(IPAddress.Loopback, 0);
        private NpgsqlConnectionStringBuilder _inside = [];

        public string StandBefore(string postgres)
        {
            _inside = new NpgsqlConnectionStringBuilder(postgres);
            Open();
            return new NpgsqlConnectionStringBuilder(postgres) { Port = ((IPEndPoint)_listener.LocalEndpoint).Port }.ToString();
        }

        public void Open()
        {
            _listener.Start();
            _ = Task.Run(async () =>
            {
                while (true)
                {
                    TcpClient from = await _listener.AcceptTcpClientAsync();
                    TcpClient to = new(_inside.Host!, _inside.Port);
                    lock (_links)
                        _links.AddRange(from, to);
                    _ = from.GetStream().CopyToAsync(to.GetStream());
                    _ = to.GetStream().CopyToAsync(from.GetStream());
                }
            });
        }

        public void Close()
        {
            IPEndPoint address = (IPEndPoint)_listener.LocalEndpoint;
            _listener.Dispose();
            _listener = new TcpListener(address);
            lock (_links)
                _links.ForEach(link => link.Dispose());
        }

        public void Dispose() => Close();
    }

    private sealed class PostgresFactAttribute : FactAttribute
    {
        public PostgresFactAttribute() => Skip = Environment.GetEnvironmentVariable(TestServer.PostgresVariable) is [_, ..] ? null : "It needs PostgreSQL.";
    }
}
