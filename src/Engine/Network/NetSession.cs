namespace Ironwake.Engine.Network;

/// <summary>
/// A host and its guests over a transport. The game's host pumps it: what has arrived is handled before anything else
/// in a frame, and what is to be sent leaves at its end. There is one at a time, and it outlives scenes.
/// </summary>
public partial class NetSession : SceneComponent
{
    /// <summary>The client id of the host, and the owner of what nobody else owns.</summary>
    public const ulong HostId = ITransport.HostPeer;

    public const int FramesInATick = 3;

    /// <summary>How long a guest may take to be let in, in seconds of real time.</summary>
    public const float ConnectLimitInS = 10;

    /// <summary>Raise it whenever two versions of the game can no longer understand each other.</summary>
    private const int ProtocolVersion = 2;

    /// <summary>Guests only ever send a few orders, so a host takes much less from them than it gives.</summary>
    private const int LongestGuestMessage = 4 * 1024;

    /// <summary>How much is read in a frame, in longest messages. The rest waits, so a flood can't hold a frame up.</summary>
    private const int MessagesInAFrame = 4;

    /// <summary>What an event counts as beside its bytes.</summary>
    private const int EventWeight = 64;

    /// <summary>The farewell to a guest that the host can't understand.</summary>
    private const string NonsenseReason = "Nonsense";

    private readonly List<ulong> _connected = [];
    private readonly NetReader _message = new();
    private readonly NetReader _record = new();

    /// <summary>On the host for every client, its own too. On a guest once, for itself.</summary>
    public event Action<ulong>? ClientConnected;

    /// <summary>
    /// On the host: a guest that had been let in has gone. On a guest, with <see cref="HostId"/>: it was refused or got
    /// no answer, or the host has gone; the session is over by then.
    /// </summary>
    public event Action<ulong>? ClientDisconnected;

    public event Action? ServerStarted;

    /// <summary>This device's own link has broken; the session is over by then. Nothing is known of the others.</summary>
    public event Action? TransportFailed;

    public static NetSession? Current => GameHost.IsRunning && GameHost.Current.Network is { IsGone: false } session ? session : null;

    public NetConfig Config { get; } = new();

    /// <summary>The way to the others, for the next start.</summary>
    public ITransport? Transport { get; set; }

    /// <summary>Decides who is let in, if <see cref="NetConfig.Approval"/> is on. It may spawn.</summary>
    public Action<ApprovalRequest, ApprovalResponse>? Approve { get; set; }

    /// <summary>Absent while no session runs.</summary>
    public NetScenes? Scenes { get; private set; }

    /// <summary>Absent while no session runs.</summary>
    public NetObjects? Objects { get; private set; }

    public NetMessages Messages => field ??= new NetMessages(this);

    /// <summary>A session runs, or a guest is still looking for its host.</summary>
    public bool IsListening => Link is not null;

    /// <summary>This device decides.</summary>
    public bool IsServer { get; private set; }

    /// <summary>Somebody plays at this device; true on a host too.</summary>
    public bool IsClient { get; private set; }

    public bool IsHost => IsServer && IsClient;

    /// <summary>This device's player has been let in.</summary>
    public bool IsConnectedToHost { get; private set; }

    /// <summary>It stays after the end, until the next start.</summary>
    public ulong LocalClientId { get; private set; }

    /// <summary>Who has been let in, a playing host included. Guests know it too.</summary>
    public IReadOnlyList<ulong> ConnectedClients => _connected;

    /// <summary>What the host said when it last refused or dismissed this device.</summary>
    public string DisconnectReason { get; private set; } = "";

    /// <summary>The last session ended with <see cref="TransportFailed"/>.</summary>
    public bool WasCutOff { get; private set; }

    /// <summary>On a guest: the last session ended because one side talked nonsense. To the host, this guest has left.</summary>
    public bool EndedInNonsense { get; private set; }

    internal NetLink? Link { get; private set; }

    /// <summary>The objects that outlive scenes. They stay readable after a lost link, until <see cref="Shutdown"/>.</summary>
    internal List<SceneObject> Lasting { get; } = [];

    private static float Now => GameHost.Current.Clock.RealTime;

    /// <summary>
    /// Ends the session inside the call, and raises no event. What outlives scenes is destroyed; all other objects stay
    /// standing until their scene goes.
    /// </summary>
    public void Shutdown(bool discardQueue = false)
    {
        End(discardQueue);
        SceneObject[] lasting = [.. Lasting];
        Lasting.Clear();
        foreach (SceneObject thing in lasting)
            thing.DestroyNow();
    }

    protected internal override void OnCreated()
    {
        if (Current is not null)
            throw new InvalidOperationException("There is a network session already.");
        GameHost.Current.Network = this;
        GameHost.Current.Scenes.Keep(SceneObject);
    }

    /// <summary>A destroyed session ends at once, not with its frame: a new one may be made meanwhile.</summary>
    protected internal override void OnDisabled()
    {
        if (IsGone)
            Shutdown();
    }

    internal void Receive()
    {
        if (Link is not { } link)
            return;

        int longest = IsServer ? LongestGuestMessage : ITransport.MaxMessageLength;
        int allowance = MessagesInAFrame * longest;
        int numOfLoads = Scenes!.NumOfLoads;
        while (allowance > 0 && Link == link && Scenes!.NumOfLoads == numOfLoads && link.Transport.TryPoll(out TransportEvent happened))
        {
            allowance -= happened.Message.Length + EventWeight;
            Handle(link, happened, longest);
        }

        if (Link != link)
            return;
        if (IsServer)
            AdvanceHost(link);
        else
            AdvanceGuest();
    }

    internal void Send()
    {
        if (Link is not { } link || IsServer && GameHost.Current.Clock.FrameCount % FramesInATick != 0)
            return;

        Objects!.SendChanges();
        if (IsServer)
        {
            link.Begin(RecordKind.Tick);
            link.Send();
        }

        link.Flush();
    }

    private bool Begin(bool isServer, bool isClient)
    {
        if (IsListening || IsGone || Transport is null)
            return false;

        Shutdown();
        Link = new NetLink(Transport, isServer ? ITransport.MaxMessageLength : LongestGuestMessage);
        (IsServer, IsClient, LocalClientId) = (isServer, isClient, HostId);
        (DisconnectReason, WasCutOff, EndedInNonsense) = ("", false, false);
        Objects = new NetObjects(this, Link);
        Scenes = new NetScenes(this, Link, Objects);
        return true;
    }

    private void End(bool discardQueue)
    {
        if (Link is not { } link)
            return;

        if (!discardQueue)
        {
            Objects!.SendChanges();
            link.Flush();
        }

        link.Transport.Close(discardQueue);
        link.Peers.Clear();
        Objects!.End();
        (Link, Objects, Scenes) = (null, null, null);
        IsServer = IsClient = IsConnectedToHost = false;
        _connected.Clear();
    }

    private void Handle(NetLink link, TransportEvent happened, int longest)
    {
        switch (happened.Kind)
        {
            case TransportEventKind.Connected when link.Find(happened.Peer) is null:
                Peer met = new(happened.Peer, happened.Identity, Now + ConnectLimitInS);
                link.Peers.Add(met);
                if (!IsServer)
                    SayHello(link, met);
                break;
            case TransportEventKind.Received when link.Find(happened.Peer) is { } sender:
                Read(link, sender, happened.Message, longest);
                break;
            case TransportEventKind.Left when !IsServer:
            case TransportEventKind.Failed when !IsServer && !IsConnectedToHost:
                LoseHost();
                break;
            case TransportEventKind.Left when link.Find(happened.Peer) is { } leaver:
                Forget(link, leaver);
                break;
            case TransportEventKind.Failed:
                End(discardQueue: true);
                WasCutOff = true;
                Listeners.Tell(TransportFailed, nameof(TransportFailed));
                break;
        }
    }

    private void Read(NetLink link, Peer sender, ReadOnlyMemory<byte> message, int longest)
    {
        try
        {
            if (message.Length > longest)
                throw new NetProtocolException($"A message has {message.Length} bytes.");

            _message.Reset(message);
            while (!_message.IsAtEnd && link.Peers.Contains(sender))
            {
                _record.Reset(_message.ReadBytes());
                ReadRecord(link, sender, (RecordKind)_record.ReadByte());
            }
        }
        catch (NetProtocolException nonsense)
        {
            Log.Warning($"[Network] Peer {sender.Id} is disconnected: {nonsense.Message}");
            if (Link != link)
                return;
            if (IsServer)
                Disconnect(sender.Id, sender.IsConnected ? NonsenseReason : "");
            else
                LoseHost(inNonsense: true);
        }
    }

    private void ReadRecord(NetLink link, Peer sender, RecordKind kind)
    {
        try
        {
            if (IsServer)
                ReadAsHost(link, sender, kind);
            else
                ReadAsGuest(sender, kind);
        }
        catch (Exception exception) when (exception is not NetProtocolException)
        {
            Log.Exception(exception, $"[Network] {kind}");
        }
    }

    private static NetProtocolException Unexpected(RecordKind kind) => new($"A record of the kind {kind} is out of place.");
}
