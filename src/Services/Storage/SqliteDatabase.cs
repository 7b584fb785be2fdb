using System.Data.Common;
using Dapper;
using Microsoft.Data.Sqlite;
using SQLitePCL;

namespace Ironwake.Services.Storage;

/// <summary>One file, for one server.</summary>
internal sealed class SqliteDatabase : Database
{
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

    public override void Dispose()
    {
        base.Dispose();
        SqliteConnection.ClearPool(new SqliteConnection(_connectionString));
    }

    /// <remarks>A power cut may cost the last writes, never the file; and the players' own saves are the masters.</remarks>
    protected override async Task<DbConnection> Connect()
    {
        SqliteConnection sql = new(_connectionString);
        await sql.OpenAsync();
        await sql.ExecuteAsync("PRAGMA synchronous = NORMAL; PRAGMA foreign_keys = ON");
        return sql;
    }

    /// <remarks>SQLite has one writer, and would let the others poll.</remarks>
    protected override string GetQueue(string scope) => "";

    protected override Trouble? Diagnose(Exception exception) => exception is not SqliteException failure ? null : failure.SqliteErrorCode switch
    {
        raw.SQLITE_FULL => Trouble.DiskFull,
        raw.SQLITE_BUSY or raw.SQLITE_IOERR or raw.SQLITE_CANTOPEN or raw.SQLITE_READONLY or raw.SQLITE_CORRUPT or raw.SQLITE_NOTADB => Trouble.Away,
        _ => null,
    };
}
