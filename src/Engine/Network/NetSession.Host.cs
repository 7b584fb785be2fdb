namespace Ironwake.Engine.Network;

// The side that decides: who is let in, and who has gone.
public partial class NetSession
{
    /// <summary>
    /// Starts to take guests, with a player at this device. Inside the call, and in this order, that player is approved
    /// and gets its object, then come <see cref="ServerStarted"/> and <see cref="ClientConnected"/>.
    /// </summary>
    public bool StartHost()
    {
        if (!Listen(isClient: true))
            return false;

        NetLink link = Link!;
        ApprovalResponse response = Ask(new ApprovalRequest(HostId, Config.Payload, Identity: null));
        if (Link != link)
            return false;
        if (!response.Approved)
        {
            Shutdown();
            return false;
        }

        _connected.Add(HostId);
        IsConnectedToHost = true;
        if (response.CreatePlayerObject)
            Objects!.SpawnPlayerObject(HostId);
        Listeners.Tell(ServerStarted, nameof(ServerStarted));
        if (Link == link)
            Listeners.Tell(ClientConnected, HostId, nameof(ClientConnected));
        return true;
    }

    /// <summary>Starts to take guests, with nobody playing at this device.</summary>
    public bool StartServer()
    {
        if (!Listen(isClient: false))
            return false;

        Listeners.Tell(ServerStarted, nameof(ServerStarted));
        return true;
    }

    /// <summary>Sends a guest away. If it had been let in, <see cref="ClientDisconnected"/> comes inside the call.</summary>
    public void Disconnect(ulong client, string reason = "")
    {
        if (!IsServer || Link is not { } link || link.Find(client) is not { } peer)
            return;

        link.Begin(RecordKind.Farewell).WriteText(reason);
        link.Send(peer);
        link.Flush(peer);
        link.Transport.Disconnect(client);
        Forget(link, peer);
    }

    private bool Listen(bool isClient)
    {
        if (!Begin(isServer: true, isClient))
            return false;

        Link!.Transport.Listen();
        return true;
    }

    private void AdvanceHost(NetLink link)
    {
        for (int i = link.Peers.Count - 1; i >= 0; i--)
        {
            if (link.Peers[i] is { IsConnected: false } waiting && Now > waiting.Deadline)
                Disconnect(waiting.Id);
        }

        Scenes!.Advance();
    }

    private void ReadAsHost(NetLink link, Peer sender, RecordKind kind)
    {
        switch (kind)
        {
            case RecordKind.Hello when !sender.HasAsked: ReadHello(link, sender); break;
            case RecordKind.Synchronised when sender.NumOfAnswersOwed > 0: Scenes!.ReadAnswer(sender); break;
            case RecordKind.Call when sender.IsConnected: Objects!.ReadCall(_record, sender.Id); break;
            case RecordKind.Named when sender.IsConnected: Messages.Read(_record, sender.Id); break;
            default: throw Unexpected(kind);
        }
    }

    private void ReadHello(NetLink link, Peer peer)
    {
        peer.HasAsked = true;
        if (_record.ReadInt() != ProtocolVersion)
            throw new NetProtocolException("It speaks another version.");
        if (_record.ReadInt() != Config.Templates.Hash && Config.SameTemplatesCheck)
            throw new NetProtocolException("It has other templates.");

        ApprovalResponse response = Ask(new ApprovalRequest(peer.Id, _record.ReadBytes().ToArray(), peer.Identity));
        if (response.Pending)
            response.Decided = () => Answer(link, peer, response);
        else
            Answer(link, peer, response);
    }

    private ApprovalResponse Ask(ApprovalRequest request)
    {
        if (!Config.Approval)
            return new ApprovalResponse { Approved = true, CreatePlayerObject = true };

        try
        {
            ApprovalResponse response = new();
            Approve?.Invoke(request, response);
            return response;
        }
        catch (Exception exception)
        {
            Log.Exception(exception, nameof(Approve));
            return new ApprovalResponse();
        }
    }

    private void Answer(NetLink link, Peer peer, ApprovalResponse response)
    {
        response.Decided = null;
        if (!link.Peers.Contains(peer))
            return;
        if (!response.Approved)
        {
            Disconnect(peer.Id, response.Reason);
            return;
        }

        // The newcomer is sent the values that the others have, so that the same changes serve all.
        Objects!.SendChanges();
        _connected.Add(peer.Id);
        SendClients(link);
        link.Begin(RecordKind.Welcome).Write((peer.Id, _connected.ToArray()));
        link.Send(peer);
        Objects.SendKeys(peer);
        Objects.SendSpawns(peer, lasting: true);
        link.Begin(RecordKind.Admitted);
        link.Send(peer);
        Scenes!.BringAlong(peer);
        peer.IsConnected = true;

        if (response.CreatePlayerObject)
            Objects.SpawnPlayerObject(peer.Id);
        link.Flush(peer);
        Listeners.Tell(ClientConnected, peer.Id, nameof(ClientConnected));
    }

    private void Forget(NetLink link, Peer peer)
    {
        link.Peers.Remove(peer);
        if (!_connected.Remove(peer.Id))
            return;

        SendClients(link);
        Objects!.RemoveObjectsOf(peer.Id);
        Listeners.Tell(ClientDisconnected, peer.Id, nameof(ClientDisconnected));
    }

    private void SendClients(NetLink link)
    {
        link.Begin(RecordKind.Clients).Write(_connected.ToArray());
        link.Send();
    }
}
