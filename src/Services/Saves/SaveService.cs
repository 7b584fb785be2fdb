using System.Text;
using Dapper;
using Ironwake.Online;
using Ironwake.Online.Protocol;
using Ironwake.Services.Storage;

namespace Ironwake.Services.Saves;

/// <summary>Each player's few texts, by key.</summary>
internal sealed class SaveService(Database database)
{
    private const int MaxKeys = 4;

    /// <summary>Of all values together. The largest saved game has some 13,000.</summary>
    private const int MaxBytes = 64 * 1024;

    public Task<Dictionary<string, string>> Load(string player, List<string> keys) => database.Read(async sql =>
        (await sql.QueryAsync<(string Key, string Value)>("SELECT key, value FROM saves WHERE player_id = @player", new { player }))
        .Where(save => keys.Contains(save.Key))
        .ToDictionary());

    public Task Put(string player, Dictionary<string, string> values)
    {
        RefuseTooMuch(values.Count, values.Values.Sum(Encoding.UTF8.GetByteCount));
        foreach ((string key, string value) in values)
        {
            Refusal.UnlessName(key, "A key");
            Refusal.Unless(!value.Contains('\0'), "A value holds no null character.");
        }

        return database.Write(player, async sql =>
        {
            await sql.ExecuteAsync(
                "INSERT INTO saves VALUES (@player, @key, @value) ON CONFLICT (player_id, key) DO UPDATE SET value = excluded.value",
                values.Select(save => new { player, key = save.Key, value = save.Value }));
            (long numOfKeys, long length) = await sql.QuerySingleAsync<(long, long)>(
                "SELECT COUNT(*), SUM(OCTET_LENGTH(value)) FROM saves WHERE player_id = @player", new { player });
            RefuseTooMuch(numOfKeys, length);
        });
    }

    public Task Delete(string player, Named key)
    {
        Refusal.UnlessName(key.Name, "A key");
        return database.Write(player, sql => sql.ExecuteAsync("DELETE FROM saves WHERE player_id = @player AND key = @key", new { player, key = key.Name }));
    }

    public Task<List<string>> Keys(string player) => database.Read(async sql =>
        (await sql.QueryAsync<string>("SELECT key FROM saves WHERE player_id = @player ORDER BY key", new { player })).ToList());

    private static void RefuseTooMuch(long numOfKeys, long length)
    {
        Refusal.Unless(numOfKeys <= MaxKeys, $"A player has at most {MaxKeys} keys.");
        if (length > MaxBytes)
            throw new Refusal(ErrorCodes.TooLarge, $"A player's values have at most {MaxBytes} bytes.");
    }
}
