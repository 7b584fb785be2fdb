using System.Collections.Concurrent;
using System.Net.WebSockets;
using Ironwake.Online;
using Ironwake.Online.Protocol;
using Ironwake.Services.Hosting;
using Ironwake.Services.Lobbies;
using Microsoft.AspNetCore.Http;
using Microsoft.Extensions.Hosting;

namespace Ironwake.Services.Relay;

/// <summary>Carries the matches of this server. Once a link stands, neither database nor lobby matters to it.</summary>
internal sealed class RelayService(AllocationService allocations, LobbyService lobbies, Connections connections, IHostApplicationLifetime lifetime)
{
    private readonly ConcurrentDictionary<Guid, RelayRoom> _rooms = new();
    private readonly ConcurrentDictionary<string, RelayPeer> _peers = new();

    /// <summary>Takes a player's WebSocket, and ends with it.</summary>
    public async Task Serve(string player, Guid allocation, HttpContext context)
    {
        (bool isHost, int maxGuests) = await allocations.CheckSeat(player, allocation, context.Request.Headers[Routes.RelayKeyHeader]);
        Refusal.Unless(context.WebSockets.IsWebSocketRequest, "The relay speaks WebSocket.");
        RelayRoom? room = null;
        if (!isHost && !_rooms.TryGetValue(allocation, out room))
            throw new Refusal(ErrorCodes.Conflict, "The host isn't listening.");
        if (room is { HasRoom: false })
        {
            await room.CutOffStrays(player, lobbies.IsGuestOf);
            throw new Refusal(ErrorCodes.Conflict, "The host has no room, or not yet.");
        }

        if (!connections.TryAdmitMatch(context))
            throw new Refusal(ErrorCodes.RateLimited, "Too many matches are under way.");

        using WebSocket socket = await context.WebSockets.AcceptWebSocketAsync(new WebSocketAcceptContext
        {
            KeepAliveInterval = RelayFrame.KeepAliveInterval,
            KeepAliveTimeout = RelayFrame.KeepAliveTimeout,
        });
        RelayPeer peer = new(player, socket, lifetime.ApplicationStopping);
        room ??= _rooms[allocation] = new RelayRoom(peer, maxGuests);
        TakePlaceOfFormer(peer);
        try
        {
            await (isHost ? Host(allocation, room) : room.RunGuest(peer));
        }
        finally
        {
            _peers.TryRemove(KeyValuePair.Create(player, peer));
            await peer.Close();
        }
    }

    /// <summary>A player has one link at a time. The former may be dead without knowing it.</summary>
    private void TakePlaceOfFormer(RelayPeer peer) => _peers.AddOrUpdate(peer.PlayerId, peer, (_, former) =>
    {
        former.CutOff();
        return peer;
    });

    private async Task Host(Guid allocation, RelayRoom room)
    {
        try
        {
            await TryNoteRoom(allocation);
            await room.RunHost();
        }
        finally
        {
            if (_rooms.TryRemove(KeyValuePair.Create(allocation, room)))
                await allocations.ForgetRoom(allocation);
        }
    }

    /// <remarks>If the database has just gone away, the match goes on without a note, and only its lobby isn't listed.</remarks>
    private async Task TryNoteRoom(Guid allocation)
    {
        try
        {
            await allocations.NoteRoom(allocation);
        }
        catch (Refusal)
        {
            // The operator has been told of the outage.
        }
    }
}
