using System.Data.Common;
using System.Net;
using System.Security.Cryptography;
using System.Text;
using Dapper;
using Ironwake.Online;
using Ironwake.Online.Protocol;
using Ironwake.Services.Lobbies;
using Ironwake.Services.Storage;
using Microsoft.AspNetCore.Http;

namespace Ironwake.Services.Relay;

/// <summary>Hands out seats at the relay, and checks them. A match is carried by the server that allocated it.</summary>
internal sealed class AllocationService(Database database, ServicesOptions options, LobbyService lobbies)
{
    private const int MaxGuests = 8;
    private const int KeyLength = 32;
    private const int LifetimeInS = 6 * 60 * 60;

    /// <summary>The latest that a player has made. Somebody who made a hundred a second would leave more than can be deleted in a moment.</summary>
    private const int MostKept = 100;

    private readonly string _serverId = Guid.NewGuid().ToString();

    private long Now => options.Time.GetUtcNow().ToUnixTimeSeconds();

    public Task<Allocation> Allocate(string player, AllocateRequest request, HttpContext context) => database.Write(nameof(AllocationService), async sql =>
    {
        Refusal.Unless(request.Connections is >= 1 and <= MaxGuests, $"A relay takes 1 to {MaxGuests} guests.");
        await sql.ExecuteAsync(
            """
            DELETE FROM allocations WHERE made_at < @oldest OR host_id = @player
                AND id NOT IN (SELECT id FROM allocations WHERE host_id = @player ORDER BY made_at DESC LIMIT @count)
            """,
            new { oldest = Now - LifetimeInS, player, count = MostKept - 1 });

        RelayEndpoint own = GetEndpointForOthers(context);
        string code = await Codes.Draw(async code => await Find(sql, "code", code) is not null);
        Row row = new(Guid.NewGuid().ToString(), code, player, request.Connections, _serverId, own.Host, own.Port, Now);
        await sql.ExecuteAsync("INSERT INTO allocations VALUES (@Id, @Code, @HostId, @MaxGuests, @ServerId, @RelayHost, @RelayPort, @MadeAt)", row);
        return await AddSeat(sql, row, player, context);
    });

    public async Task<Named> JoinCode(string player, Guid allocation) =>
        await database.Read(sql => Find(sql, "id", allocation.ToString())) is { } row && row.HostId == player
            ? new Named(row.Code)
            : throw NoAllocation();

    public async Task<JoinAllocation> Join(string player, Named code, HttpContext context)
    {
        Refusal.UnlessName(code.Name, "A join code");
        if (await database.Read(sql => Find(sql, "code", code.Name)) is not { } row || !await lobbies.IsGuestOf(row.HostId, player))
            throw new Refusal(ErrorCodes.NotFound, "The join code was not found.", RelayServiceException.JoinCodeNotFound);

        Allocation seat = await database.Write(nameof(AllocationService), sql => AddSeat(sql, row, player, context));
        return new JoinAllocation
        {
            AllocationId = seat.AllocationId,
            Region = seat.Region,
            ServerEndpoints = seat.ServerEndpoints,
            ConnectionData = seat.ConnectionData,
            Key = seat.Key,
            HostConnectionData = Encoding.UTF8.GetBytes(row.HostId),
        };
    }

    /// <summary>Refuses whoever doesn't hold the key to a seat, or is no longer in the host's lobby.</summary>
    public async Task<(bool IsHost, int MaxGuests)> CheckSeat(string player, Guid allocation, string? key)
    {
        byte[] keyBytes = new byte[KeyLength];
        Row? row = await database.Read(async sql =>
        {
            string? hash = await sql.ExecuteScalarAsync<string>(
                "SELECT key_hash FROM seats WHERE allocation_id = @id AND player_id = @player", new { id = allocation.ToString(), player });
            return Convert.TryFromBase64String(key ?? "", keyBytes, out _) && Codes.Hash(keyBytes) == hash
                ? await Find(sql, "id", allocation.ToString())
                : null;
        });
        return row is not null && (row.HostId == player || await lobbies.IsGuestOf(row.HostId, player))
            ? (row.HostId == player, (int)row.MaxGuests)
            : throw NoAllocation();
    }

    /// <summary>The host stands at its relay until <see cref="ForgetRoom"/>.</summary>
    public Task NoteRoom(Guid allocation) => database.Write(nameof(AllocationService), sql => sql.ExecuteAsync(
        "INSERT INTO relay_rooms VALUES (@id) ON CONFLICT (allocation_id) DO NOTHING", new { id = allocation.ToString() }));

    public Task ForgetRoom(Guid allocation) => database.Write(nameof(AllocationService), sql =>
        sql.ExecuteAsync("DELETE FROM relay_rooms WHERE allocation_id = @id", new { id = allocation.ToString() }));

    private static Refusal NoAllocation() => new(ErrorCodes.NotFound, "The allocation was not found.");

    private static RelayEndpoint CreateEndpoint(Uri address) => new(RelayEndpoint.Dtls, address.Host, address.Port);

    /// <summary>The name by which the caller knows this server.</summary>
    private RelayEndpoint GetEndpointForCaller(HttpContext context) => CreateEndpoint(
        options.RelayAddress
        ?? (Uri.TryCreate($"{context.Request.Scheme}://{context.Request.Headers.Host}", UriKind.Absolute, out Uri? address)
            ? address
            : throw new Refusal(ErrorCodes.Malformed, "The request's host is no address.")));

    /// <remarks>Never the name in the request: its sender could lure a guest and their token anywhere.</remarks>
    private RelayEndpoint GetEndpointForOthers(HttpContext context)
    {
        if (options.RelayAddress is { } address)
            return CreateEndpoint(address);

        IPAddress own = context.Connection.LocalIpAddress ?? IPAddress.Loopback;
        return new RelayEndpoint(RelayEndpoint.Dtls, (own.IsIPv4MappedToIPv6 ? own.MapToIPv4() : own).ToString(), context.Connection.LocalPort);
    }

    private async Task<Allocation> AddSeat(DbConnection sql, Row row, string player, HttpContext context)
    {
        byte[] key = RandomNumberGenerator.GetBytes(KeyLength);
        await sql.ExecuteAsync(
            "INSERT INTO seats VALUES (@Id, @player, @hash) ON CONFLICT (allocation_id, player_id) DO UPDATE SET key_hash = excluded.key_hash",
            new { row.Id, player, hash = Codes.Hash(key) });
        return new Allocation
        {
            AllocationId = Guid.Parse(row.Id),
            Region = options.Region,
            ServerEndpoints = [row.ServerId == _serverId ? GetEndpointForCaller(context) : new(RelayEndpoint.Dtls, row.RelayHost, (int)row.RelayPort)],
            ConnectionData = Encoding.UTF8.GetBytes(player),
            Key = key,
        };
    }

    /// <param name="column">A name of our own, never of a request's.</param>
    private Task<Row?> Find(DbConnection sql, string column, string value) => sql.QuerySingleOrDefaultAsync<Row>(
        $"""
        SELECT id, code, host_id AS HostId, max_guests AS MaxGuests, server_id AS ServerId, relay_host AS RelayHost,
            relay_port AS RelayPort, made_at AS MadeAt
        FROM allocations WHERE {column} = @value AND made_at >= @oldest
        """,
        new { value, oldest = Now - LifetimeInS });

    private sealed record Row(string Id, string Code, string HostId, long MaxGuests, string ServerId, string RelayHost, long RelayPort, long MadeAt);
}
