using System.Data.Common;
using Dapper;
using Npgsql;

namespace Ironwake.Services.Storage;

/// <summary>A database that several servers may share.</summary>
internal sealed class PostgresDatabase(string connectionString) : Database
{
    private readonly NpgsqlDataSource _source = NpgsqlDataSource.Create(connectionString);

    public override void Dispose() => _source.Dispose();

    protected override async Task<DbConnection> Connect() => await _source.OpenConnectionAsync();

    protected override Task Lock(DbConnection sql, string scope) =>
        sql.ExecuteAsync("SELECT pg_advisory_xact_lock(hashtextextended(@scope, 0))", new { scope });
}
