using System.Data.Common;
using Dapper;

namespace Ironwake.Services.Storage;

/// <summary>Where the services keep everything. Both kinds understand the same SQL.</summary>
internal abstract class Database : IDisposable
{
    // Times are Unix seconds.
    private const string Schema = """
        CREATE TABLE IF NOT EXISTS accounts (player_id TEXT PRIMARY KEY, secret_hash TEXT NOT NULL, name TEXT NOT NULL);
        CREATE TABLE IF NOT EXISTS saves (player_id TEXT, key TEXT, value TEXT NOT NULL, PRIMARY KEY (player_id, key));
        CREATE TABLE IF NOT EXISTS balances (player_id TEXT, currency TEXT, amount BIGINT NOT NULL, PRIMARY KEY (player_id, currency));
        CREATE TABLE IF NOT EXISTS inventory (player_id TEXT, item TEXT, PRIMARY KEY (player_id, item));
        CREATE TABLE IF NOT EXISTS scores (player_id TEXT, board TEXT, score DOUBLE PRECISION NOT NULL, PRIMARY KEY (player_id, board));
        CREATE INDEX IF NOT EXISTS scores_by_rank ON scores (board, score DESC, player_id);
        CREATE TABLE IF NOT EXISTS lobbies (
            id TEXT PRIMARY KEY, code TEXT NOT NULL UNIQUE, host_id TEXT NOT NULL, is_open BOOLEAN NOT NULL,
            heard_at BIGINT NOT NULL, lobby TEXT NOT NULL);
        CREATE INDEX IF NOT EXISTS lobbies_by_host ON lobbies (host_id);
        CREATE INDEX IF NOT EXISTS lobbies_by_age ON lobbies (heard_at);
        CREATE TABLE IF NOT EXISTS lobby_members (
            lobby_id TEXT REFERENCES lobbies ON DELETE CASCADE, player_id TEXT, was_removed BOOLEAN NOT NULL, PRIMARY KEY (lobby_id, player_id));
        CREATE INDEX IF NOT EXISTS lobby_members_by_player ON lobby_members (player_id);
        CREATE TABLE IF NOT EXISTS allocations (
            id TEXT PRIMARY KEY, code TEXT NOT NULL UNIQUE, host_id TEXT NOT NULL, max_guests BIGINT NOT NULL,
            server_id TEXT NOT NULL, relay_host TEXT NOT NULL, relay_port BIGINT NOT NULL, made_at BIGINT NOT NULL);
        CREATE INDEX IF NOT EXISTS allocations_by_age ON allocations (made_at);
        CREATE TABLE IF NOT EXISTS seats (
            allocation_id TEXT REFERENCES allocations ON DELETE CASCADE, player_id TEXT, key_hash TEXT NOT NULL,
            PRIMARY KEY (allocation_id, player_id));
        CREATE TABLE IF NOT EXISTS relay_rooms (allocation_id TEXT PRIMARY KEY REFERENCES allocations ON DELETE CASCADE, ended_by TEXT);
        CREATE TABLE IF NOT EXISTS server_keys (kind TEXT, name TEXT, value TEXT NOT NULL, PRIMARY KEY (kind, name));
        """;

    /// <summary>Opens the database that the options name, and makes its tables if they are missing.</summary>
    public static async Task<Database> Open(ServicesOptions options)
    {
        Database database = string.IsNullOrWhiteSpace(options.Postgres) ? new SqliteDatabase(options.DataFolder) : new PostgresDatabase(options.Postgres);
        await database.Write(nameof(Schema), sql => sql.ExecuteAsync(Schema));
        return database;
    }

    public async Task<T> Read<T>(Func<DbConnection, Task<T>> read)
    {
        await using DbConnection sql = await Connect();
        return await read(sql);
    }

    /// <summary>Runs in a transaction, and never at the same time as another write of that scope, on any server.</summary>
    public virtual async Task<T> Write<T>(string scope, Func<DbConnection, Task<T>> write)
    {
        await using DbConnection sql = await Connect();
        await using DbTransaction transaction = await sql.BeginTransactionAsync();
        await Lock(sql, scope);
        T result = await write(sql);
        await transaction.CommitAsync();
        return result;
    }

    public Task Write(string scope, Func<DbConnection, Task> write) => Write(scope, async sql =>
    {
        await write(sql);
        return true;
    });

    public abstract void Dispose();

    protected abstract Task<DbConnection> Connect();

    protected abstract Task Lock(DbConnection sql, string scope);
}
