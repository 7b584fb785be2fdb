using System.Data.Common;
using Dapper;
using Npgsql;

namespace Ironwake.Services.Storage;

/// <summary>A database that several servers may share.</summary>
internal sealed class PostgresDatabase(string connectionString) : Database
{
    /// <summary>The driver's own would let a single server use up all that PostgreSQL usually takes. What the operator says comes later and holds.</summary>
    private const string Defaults = "Maximum Pool Size=20;";

    private readonly NpgsqlDataSource _source = NpgsqlDataSource.Create(Defaults + connectionString);

    public override void Dispose()
    {
        base.Dispose();
        _source.Dispose();
    }

    protected override async Task<DbConnection> Connect() => await _source.OpenConnectionAsync();

    protected override Task Lock(DbConnection sql, string scope) =>
        sql.ExecuteAsync("SELECT pg_advisory_xact_lock(hashtextextended(@scope, 0))", new { scope });

    protected override Trouble? Diagnose(Exception exception) => exception switch
    {
        PostgresException { SqlState: PostgresErrorCodes.DiskFull } => Trouble.DiskFull,

        // It ends, starts, has no place for another connection, or only lets read.
        PostgresException { SqlState: ['5', '7', 'P', ..] or ['5', '3', ..] or ['0', '8', ..] or PostgresErrorCodes.ReadOnlySqlTransaction } => Trouble.Away,
        PostgresException => null,
        NpgsqlException => Trouble.Away,
        _ => null,
    };
}
