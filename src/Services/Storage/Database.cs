using System.Data.Common;
using System.Threading.RateLimiting;
using Dapper;
using Microsoft.Extensions.Logging;
using Microsoft.Extensions.Logging.Abstractions;

namespace Ironwake.Services.Storage;

/// <summary>Where the services keep everything. Both kinds understand the same SQL.</summary>
internal abstract class Database : IDisposable
{
    /// <summary>Whoever waits for their turn here holds no connection meanwhile, so those are left for the others.</summary>
    private readonly PartitionedRateLimiter<string> _turns = PartitionedRateLimiter.Create<string, string>(scope =>
        RateLimitPartition.GetConcurrencyLimiter(scope, _ => new ConcurrencyLimiterOptions { PermitLimit = 1, QueueLimit = int.MaxValue }));

    private Outage _outage = new(NullLogger.Instance, TimeProvider.System);

    /// <summary>Opens the database that the options name, and brings its tables up to date.</summary>
    public static async Task<Database> Open(ServicesOptions options)
    {
        Database database = string.IsNullOrWhiteSpace(options.Postgres) ? new SqliteDatabase(options.DataFolder) : new PostgresDatabase(options.Postgres);
        await database.Change(nameof(Schema), async sql =>
        {
            await Schema.BringUpToDate(sql);
            return true;
        });
        return database;
    }

    /// <summary>Where the operator is told of outages.</summary>
    public void ReportTo(ILogger log, TimeProvider time) => _outage = new Outage(log, time);

    /// <summary>Refuses, as any other request does, if it doesn't answer.</summary>
    public Task Check() => Read(sql => sql.ExecuteScalarAsync<long>("SELECT COUNT(*) FROM schema_steps"));

    public Task<T> Read<T>(Func<DbConnection, Task<T>> read) => _outage.Watch(isWrite: false, Diagnose, async () =>
    {
        await using DbConnection sql = await Connect();
        return await read(sql);
    });

    /// <summary>Runs in a transaction, and never at the same time as another write of that scope, on any server.</summary>
    public Task<T> Write<T>(string scope, Func<DbConnection, Task<T>> write) => _outage.Watch(isWrite: true, Diagnose, () => Change(scope, write));

    public Task Write(string scope, Func<DbConnection, Task> write) => Write(scope, async sql =>
    {
        await write(sql);
        return true;
    });

    public virtual void Dispose() => _turns.Dispose();

    protected abstract Task<DbConnection> Connect();

    /// <summary>Keeps other servers' writes of that scope out until the transaction ends.</summary>
    protected virtual Task Lock(DbConnection sql, string scope) => Task.CompletedTask;

    /// <summary>Whose turn it is to write, out of all that are in the same queue.</summary>
    protected virtual string GetQueue(string scope) => scope;

    /// <summary>What an exception says of the database's own state; null if the request or its SQL was at fault.</summary>
    protected abstract Trouble? Diagnose(Exception exception);

    private async Task<T> Change<T>(string scope, Func<DbConnection, Task<T>> write)
    {
        using RateLimitLease turn = await _turns.AcquireAsync(GetQueue(scope));
        await using DbConnection sql = await Connect();
        await using DbTransaction transaction = await sql.BeginTransactionAsync();
        await Lock(sql, scope);
        T result = await write(sql);
        await transaction.CommitAsync();
        return result;
    }
}
