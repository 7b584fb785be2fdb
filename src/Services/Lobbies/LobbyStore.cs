using System.Data.Common;
using System.Text.Json;
using Dapper;
using Ironwake.Online;
using Ironwake.Online.Protocol;

namespace Ironwake.Services.Lobbies;

/// <summary>The lobbies in the database, for the length of one request. Those whose host has long been silent don't exist.</summary>
internal sealed class LobbyStore(DbConnection sql, DateTimeOffset now)
{
    private const int ListedForS = 30;
    private const int KeptForS = 5 * 60;

    /// <summary>A search reads so many lobbies whole, and anybody may open some and search as often as they like.</summary>
    private const int MaxSearched = 200;

    /// <summary>As JSON. The game's have some 1,000 characters.</summary>
    private const int LongestLobby = 8 * 1024;

    private readonly long _now = now.ToUnixTimeSeconds();

    public async Task<Lobby?> FindById(string id) => (await Select("id = @id", new { id })).SingleOrDefault();

    public async Task<Lobby?> FindByCode(string code) => (await Select("code = @code", new { code })).SingleOrDefault();

    public Task<List<Lobby>> FindHostedBy(string host) => Select("host_id = @host", new { host });

    public Task<List<Lobby>> FindJoinedBy(string player) =>
        Select("id IN (SELECT lobby_id FROM lobby_members WHERE player_id = @player AND NOT was_removed)", new { player });

    /// <summary>Those that anybody may join, and whose host stands at the relay that the lobby names.</summary>
    /// <remarks>
    /// Cross joins hold SQLite to this order. Few hosts stand at a relay at a time, while a stranger may have allocated hundreds
    /// of thousands. Where there are too many, each has the same chance, so that nobody can push out all others.
    /// Lobbies of the future are those of a server that was killed before its clock was set back.
    /// </remarks>
    public async Task<List<Lobby>> FindListed()
    {
        IEnumerable<(string Json, string RelayCode)> rows = await sql.QueryAsync<(string, string)>(
            $$"""
            SELECT lobby, allocations.code FROM relay_rooms CROSS JOIN allocations CROSS JOIN lobbies
            WHERE allocations.id = allocation_id AND lobbies.host_id = allocations.host_id
                AND lobby LIKE '%"{{Lobby.RelayCodeKey}}":{"value":"' || allocations.code || '"%' AND is_open
                AND heard_at BETWEEN @since AND @until
            ORDER BY RANDOM() LIMIT @count
            """,
            new { since = _now - ListedForS, until = _now + KeptForS, count = MaxSearched });
        return [.. rows.Select(row => (Lobby: Read(row.Json), row.RelayCode))
            .Where(row => row.Lobby.Data.GetValueOrDefault(Lobby.RelayCodeKey)?.Value == row.RelayCode)
            .Select(row => row.Lobby)];
    }

    public async Task Add(Lobby lobby)
    {
        await sql.ExecuteAsync("INSERT INTO lobbies VALUES (@id, @code, @host, @isOpen, @now, @json)", Describe(lobby));
        await NoteMember(lobby, lobby.HostId);
    }

    public Task Update(Lobby lobby) =>
        sql.ExecuteAsync("UPDATE lobbies SET host_id = @host, is_open = @isOpen, lobby = @json WHERE id = @id", Describe(lobby));

    public Task NoteHeartbeat(Lobby lobby) => sql.ExecuteAsync("UPDATE lobbies SET heard_at = @now WHERE id = @id", new { now = _now, id = lobby.Id });

    public Task NoteMember(Lobby lobby, string player) =>
        sql.ExecuteAsync("INSERT INTO lobby_members VALUES (@id, @player, FALSE)", new { id = lobby.Id, player });

    /// <remarks>Whom the host has removed may not come back.</remarks>
    public Task NoteLeaver(Lobby lobby, string player, bool byHost) => sql.ExecuteAsync(
        byHost
            ? "UPDATE lobby_members SET was_removed = TRUE WHERE lobby_id = @id AND player_id = @player"
            : "DELETE FROM lobby_members WHERE lobby_id = @id AND player_id = @player",
        new { id = lobby.Id, player });

    /// <summary>Whether the host has removed somebody.</summary>
    public async Task<bool> HasRemoved(Lobby lobby, string player) => await sql.ExecuteScalarAsync<long>(
        "SELECT COUNT(*) FROM lobby_members WHERE lobby_id = @id AND player_id = @player AND was_removed", new { id = lobby.Id, player }) > 0;

    public Task Delete(Lobby lobby) => sql.ExecuteAsync("DELETE FROM lobbies WHERE id = @id", new { id = lobby.Id });

    public Task DeleteForgotten() => sql.ExecuteAsync("DELETE FROM lobbies WHERE heard_at < @since", new { since = _now - KeptForS });

    private object Describe(Lobby lobby) => new
    {
        id = lobby.Id,
        code = lobby.LobbyCode,
        host = lobby.HostId,
        isOpen = !lobby.IsPrivate && !lobby.IsLocked,
        now = _now,
        json = Write(lobby),
    };

    /// <param name="condition">SQL of our own, never of a request's.</param>
    private async Task<List<Lobby>> Select(string condition, object values)
    {
        DynamicParameters parameters = new(values);
        parameters.AddDynamicParams(new { oldest = _now - KeptForS, count = MaxSearched });
        IEnumerable<string> rows = await sql.QueryAsync<string>(
            $"SELECT lobby FROM lobbies WHERE {condition} AND heard_at >= @oldest ORDER BY heard_at DESC LIMIT @count", parameters);
        return [.. rows.Select(Read)];
    }

    private static string Write(Lobby lobby)
    {
        string json = JsonSerializer.Serialize(lobby, WireFormat.Options);
        Refusal.Unless(json.Length <= LongestLobby, $"A lobby has at most {LongestLobby} characters.");
        return json;
    }

    private static Lobby Read(string json) => JsonSerializer.Deserialize<Lobby>(json, WireFormat.Options)!;
}
