using System.Collections.Concurrent;
using System.Net.WebSockets;
using Ironwake.Online;
using Ironwake.Online.Protocol;
using Ironwake.Services.Hosting;
using Microsoft.AspNetCore.Http;
using Microsoft.Extensions.Hosting;

namespace Ironwake.Services.Relay;

/// <summary>Carries the matches of this server. Once a link stands, neither database nor lobby matters to it.</summary>
internal sealed class RelayService(AllocationService allocations, Connections connections, IHostApplicationLifetime lifetime)
{
    private readonly ConcurrentDictionary<Guid, RelayRoom> _rooms = new();

    /// <summary>Takes a player's WebSocket, and ends with it.</summary>
    public async Task Serve(string player, Guid allocation, HttpContext context)
    {
        (bool isHost, int maxGuests) = await allocations.CheckSeat(player, allocation, context.Request.Headers[Routes.RelayKeyHeader]);
        Refusal.Unless(context.WebSockets.IsWebSocketRequest, "The relay speaks WebSocket.");
        RelayRoom? room = null;
        if (!isHost && (!_rooms.TryGetValue(allocation, out room) || !room.HasRoom))
            throw new Refusal(ErrorCodes.Conflict, "The host isn't listening, or has no room.");

        using WebSocket socket = await context.WebSockets.AcceptWebSocketAsync(new WebSocketAcceptContext
        {
            KeepAliveInterval = RelayFrame.KeepAliveInterval,
            KeepAliveTimeout = RelayFrame.KeepAliveTimeout,
        });
        connections.NoteMatch(context);
        using RelayPeer peer = new(player, socket, lifetime.ApplicationStopping);
        try
        {
            await (room?.RunGuest(peer) ?? Host(allocation, new RelayRoom(peer, maxGuests)));
        }
        finally
        {
            await peer.Close();
        }
    }

    /// <remarks>A host who comes again takes the place of their former link, which may be dead without knowing it.</remarks>
    private async Task Host(Guid allocation, RelayRoom room)
    {
        _rooms.AddOrUpdate(allocation, room, (_, former) =>
        {
            former.CutOffHost();
            return room;
        });
        try
        {
            await TryNoteRoom(allocation);
            await room.RunHost();
        }
        finally
        {
            if (_rooms.TryRemove(KeyValuePair.Create(allocation, room)))
                await allocations.NoteEnd(allocation, lifetime.ApplicationStopping.IsCancellationRequested ? IRelay.TheServer : room.EndedBy);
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
