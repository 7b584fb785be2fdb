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

    private readonly long _now = now.ToUnixTimeSeconds();

    public async Task<Lobby?> FindById(string id) => (await Select("id = @id", new { id })).SingleOrDefault();

    public async Task<Lobby?> FindByCode(string code) => (await Select("code = @code", new { code })).SingleOrDefault();

    public Task<List<Lobby>> FindHostedBy(string host) => Select("host_id = @host", new { host });

    /// <summary>Those that anybody may join, and whose host is still there.</summary>
    public Task<List<Lobby>> FindListed() => Select("is_open AND heard_at >= @since", new { since = _now - ListedForS });

    public Task Add(Lobby lobby) => sql.ExecuteAsync("INSERT INTO lobbies VALUES (@id, @code, @host, @isOpen, @now, @json)", Describe(lobby));

    public Task Update(Lobby lobby) =>
        sql.ExecuteAsync("UPDATE lobbies SET host_id = @host, is_open = @isOpen, lobby = @json WHERE id = @id", Describe(lobby));

    public Task NoteHeartbeat(Lobby lobby) => sql.ExecuteAsync("UPDATE lobbies SET heard_at = @now WHERE id = @id", new { now = _now, id = lobby.Id });

    public Task Delete(Lobby lobby) => sql.ExecuteAsync("DELETE FROM lobbies WHERE id = @id", new { id = lobby.Id });

    public Task DeleteForgotten() => sql.ExecuteAsync("DELETE FROM lobbies WHERE heard_at < @since", new { since = _now - KeptForS });

    private object Describe(Lobby lobby) => new
    {
        id = lobby.Id,
        code = lobby.LobbyCode,
        host = lobby.HostId,
        isOpen = !lobby.IsPrivate && !lobby.IsLocked,
        now = _now,
        json = JsonSerializer.Serialize(lobby, WireFormat.Options),
    };

    /// <param name="condition">SQL of our own, never of a request's.</param>
    private async Task<List<Lobby>> Select(string condition, object values)
    {
        DynamicParameters parameters = new(values);
        parameters.AddDynamicParams(new { oldest = _now - KeptForS, count = MaxSearched });
        IEnumerable<string> rows = await sql.QueryAsync<string>(
            $"SELECT lobby FROM lobbies WHERE {condition} AND heard_at >= @oldest ORDER BY heard_at DESC LIMIT @count", parameters);
        return [.. rows.Select(json => JsonSerializer.Deserialize<Lobby>(json, WireFormat.Options)!)];
    }
}
