namespace Ironwake.Engine.Network;

// The side that follows.
public partial class NetSession
{
    private float _connectDeadline;

    /// <summary>The host's ticks as this guest shows them.</summary>
    internal PlaybackClock Playback { get; private set; } = new();

    /// <summary>Begins to look for the host. <see cref="ClientConnected"/> or <see cref="ClientDisconnected"/> follows.</summary>
    public bool StartClient()
    {
        if (!Begin(isServer: false, isClient: true))
            return false;

        _connectDeadline = Now + ConnectLimitInS;
        Playback = new PlaybackClock();
        Link!.Transport.Connect();
        return true;
    }

    private void AdvanceGuest()
    {
        Playback.Advance();
        if (!IsConnectedToHost && Now > _connectDeadline)
            LoseHost();
    }

    private void SayHello(NetLink link, Peer host)
    {
        NetWriter hello = link.Begin(RecordKind.Hello);
        hello.WriteSigned(ProtocolVersion);
        hello.WriteSigned(Config.Templates.Hash);
        hello.WriteBytes(Config.Payload);
        link.Send(host);
    }

    private void ReadAsGuest(Peer host, RecordKind kind)
    {
        switch (kind)
        {
            case RecordKind.Farewell:
                DisconnectReason = _record.ReadText();
                LoseHost(inNonsense: DisconnectReason == NonsenseReason);
                break;
            case RecordKind.Named: Messages.Read(_record, HostId); break;
            case RecordKind.Welcome when !host.IsConnected: ReadWelcome(host); break;
            case var _ when !host.IsConnected: throw Unexpected(kind);
            case RecordKind.Admitted when !IsConnectedToHost:
                IsConnectedToHost = true;
                Listeners.Tell(ClientConnected, LocalClientId, nameof(ClientConnected));
                break;
            case RecordKind.Clients: ReadClients(); break;

            // The host ends its message with a load, so a guest never has to load twice in a frame.
            case RecordKind.LoadScene when IsConnectedToHost && _message.IsAtEnd: Scenes!.Follow(_record.ReadText()); break;
            case RecordKind.Synchronised: Scenes!.Answer(); break;
            case RecordKind.SceneLoaded: Scenes!.TellLoadedBy(_record.ReadUnsigned()); break;
            case RecordKind.Key: Objects!.ReadKey(_record); break;
            case RecordKind.Spawn: Objects!.ReadSpawn(_record); break;
            case RecordKind.Despawn: Objects!.ReadDespawn(_record); break;
            case RecordKind.State: Objects!.ReadState(_record); break;
            case RecordKind.Call: Objects!.ReadCall(_record, HostId); break;
            case RecordKind.Tick: Playback.CountTick(); break;
            default: throw Unexpected(kind);
        }
    }

    private void ReadWelcome(Peer host)
    {
        LocalClientId = _record.ReadUnsigned();
        if (LocalClientId == HostId)
            throw new NetProtocolException("A guest can't have the host's id.");
        ReadClients();
        host.IsConnected = true;
    }

    private void ReadClients()
    {
        ulong[] clients = _record.Read<ulong[]>();
        _connected.Clear();
        _connected.AddRange(clients);
    }

    private void LoseHost(bool inNonsense = false)
    {
        EndedInNonsense = inNonsense;
        End(discardQueue: true);
        Listeners.Tell(ClientDisconnected, HostId, nameof(ClientDisconnected));
    }
}
