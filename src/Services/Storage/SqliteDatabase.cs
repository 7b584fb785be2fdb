using System.Data.Common;
using Dapper;
using Microsoft.Data.Sqlite;

namespace Ironwake.Services.Storage;

/// <summary>One file, for one server.</summary>
internal sealed class SqliteDatabase : Database
{
    /// <summary>SQLite has one writer, and lets the others poll. Here they queue.</summary>
    private readonly SemaphoreSlim _writer = new(1, 1);

    private readonly string _connectionString;

    public SqliteDatabase(string folder)
    {
        string path = Path.Combine(Directory.CreateDirectory(folder).FullName, "services.db");
        if (!OperatingSystem.IsWindows() && !File.Exists(path))
        {
            // It holds the keys that make tokens. The journal's files take their rights from it.
            File.Open(path, new FileStreamOptions
            {
                Mode = FileMode.OpenOrCreate,
                Access = FileAccess.Write,
                UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite,
            }).Dispose();
        }

        _connectionString = new SqliteConnectionStringBuilder { DataSource = path }.ToString();
        using SqliteConnection sql = new(_connectionString);
        sql.Execute("PRAGMA journal_mode = WAL");
    }

    public override async Task<T> Write<T>(string scope, Func<DbConnection, Task<T>> write)
    {
        await _writer.WaitAsync();
        try
        {
            return await base.Write(scope, write);
        }
        finally
        {
            _writer.Release();
        }
    }

    public override void Dispose() => SqliteConnection.ClearPool(new SqliteConnection(_connectionString));

    /// <remarks>A power cut may cost the last writes, never the file; and the players' own saves are the masters.</remarks>
    protected override async Task<DbConnection> Connect()
    {
        SqliteConnection sql = new(_connectionString);
        await sql.OpenAsync();
        await sql.ExecuteAsync("PRAGMA synchronous = NORMAL; PRAGMA foreign_keys = ON");
        return sql;
    }

    protected override Task Lock(DbConnection sql, string scope) => Task.CompletedTask;
}
