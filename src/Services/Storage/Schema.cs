using System.Data.Common;
using Dapper;

namespace Ironwake.Services.Storage;

/// <summary>The tables. Times are Unix seconds.</summary>
internal static class Schema
{
    /// <summary>An earlier version of the server can live with an index, so this is no step.</summary>
    private const string Indices = "CREATE INDEX IF NOT EXISTS allocations_by_host ON allocations (host_id, made_at)";

    /// <summary>Each brings a database on from the one before. A change is a new step at the end, for the others have run.</summary>
    private static readonly string[] Steps =
    [
        """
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
        """,

        // For accounts that came on one day only: when that was.
        """
        ALTER TABLE accounts ADD COLUMN tried_at BIGINT;
        CREATE INDEX accounts_by_trial ON accounts (tried_at);
        """,

        // Boards once took any number.
        "DELETE FROM scores WHERE score < 0 OR score > 10000",

        // A room once stayed after its host had gone.
        """
        DROP INDEX IF EXISTS relay_rooms_in_use;
        DELETE FROM relay_rooms WHERE ended_by IS NOT NULL;
        ALTER TABLE relay_rooms DROP COLUMN ended_by;
        """,

        // Accounts that came on one day only were once deleted.
        """
        DROP INDEX accounts_by_trial;
        ALTER TABLE accounts DROP COLUMN tried_at;
        """,
    ];

    /// <summary>Takes the steps that are missing.</summary>
    /// <exception cref="InvalidOperationException">A later version of the server has taken further ones.</exception>
    public static async Task BringUpToDate(DbConnection sql)
    {
        await sql.ExecuteAsync("CREATE TABLE IF NOT EXISTS schema_steps (step BIGINT PRIMARY KEY)");
        long taken = await sql.ExecuteScalarAsync<long>("SELECT COUNT(*) FROM schema_steps");
        if (taken > Steps.Length)
            throw new InvalidOperationException("The database belongs to a later version of the server.");

        for (; taken < Steps.Length; taken++)
        {
            await sql.ExecuteAsync(Steps[taken]);
            await sql.ExecuteAsync("INSERT INTO schema_steps VALUES (@taken)", new { taken });
        }

        await sql.ExecuteAsync(Indices);
    }
}
