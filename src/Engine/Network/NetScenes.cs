namespace Ironwake.Engine.Network;

/// <summary>
/// The scene that the host has loaded for all. Until it loads the first, every device keeps its own scenes. The network
/// objects that stand in the scene are spawned with it.
/// </summary>
public sealed class NetScenes
{
    /// <summary>How long the host waits for the guests, in seconds of real time.</summary>
    public const float LoadLimitInS = 30;

    private readonly NetSession _session;
    private readonly NetLink _link;
    private readonly NetObjects _objects;
    private readonly HashSet<ulong> _loadedBy = [];
    private string? _wanted;
    private float? _deadline;

    internal NetScenes(NetSession session, NetLink link, NetObjects objects) => (_session, _link, _objects) = (session, link, objects);

    /// <summary>This device is about to load the scene.</summary>
    public event Action<string>? LoadStarted;

    /// <summary>On the host, after the scene's objects were spawned: all who are connected have it, or the time is up.</summary>
    public event Action<SceneLoadResult>? LoadedByAll;

    /// <summary>The scene that was last loaded for all.</summary>
    public string? CurrentName { get; private set; }

    internal int NumOfLoads { get; private set; }

    private bool IsOver => _session.Link != _link;

    /// <summary>
    /// Loads a scene alone on every device. It happens at the start of the next frame, unless the session ends first.
    /// </summary>
    public SceneLoadStatus Load(string name)
    {
        if (!_session.IsServer || IsOver)
            return SceneLoadStatus.NotTheHost;
        if (!_session.Config.SceneManagement)
            return SceneLoadStatus.SceneManagementOff;
        if (!IsKnown(name))
            return SceneLoadStatus.UnknownScene;
        if (_wanted is not null || _deadline is not null)
            return SceneLoadStatus.StillLoading;

        _wanted = name;
        return SceneLoadStatus.Started;
    }

    /// <summary>Whether that client has the current scene, as far as this device has heard.</summary>
    public bool IsLoadedBy(ulong client) => _loadedBy.Contains(client);

    internal void Advance()
    {
        if (_wanted is { } name)
        {
            _wanted = null;
            Listeners.Call(Lead, name, nameof(NetScenes));
        }

        FinishIfDue();
    }

    /// <summary>Sends a newcomer the scene and what stands in it.</summary>
    internal void BringAlong(Peer peer)
    {
        if (CurrentName is not null)
        {
            SendLoad(CurrentName, peer);
            foreach (ulong client in _session.ConnectedClients.Where(client => client != peer.Id && HasScene(client)))
                SendLoadedBy(client, peer);
        }

        _objects.SendSpawns(peer, lasting: false);
        AskForAnswer(peer);
    }

    internal void ReadAnswer(Peer peer)
    {
        if (--peer.NumOfAnswersOwed > 0)
            return;

        if (CurrentName is not null)
            SpreadLoadedBy(peer.Id);
        FinishIfDue();
    }

    internal void Follow(string name)
    {
        if (!IsKnown(name))
            throw new NetProtocolException("The scene is none to follow into.");
        LoadHere(name);
    }

    internal void Answer()
    {
        _link.Begin(RecordKind.Synchronised);
        _link.Send();
    }

    internal void TellLoadedBy(ulong client)
    {
        if (client == NetSession.HostId || _session.ConnectedClients.Contains(client))
            _loadedBy.Add(client);
    }

    private bool IsKnown(string name) => _session.Config.Scenes.Contains(name) && GameHost.Current.Scenes.IsRegistered(name);

    private bool HasScene(ulong client) => _link.Find(client) is null or { NumOfAnswersOwed: 0 };

    private void Lead(string name)
    {
        _objects.SendChanges();
        SendLoad(name, to: null);
        LoadHere(name);
        if (IsOver)
            return;

        _deadline = GameHost.Current.Clock.RealTime + LoadLimitInS;
        _objects.SpawnPlaced();
        foreach (Peer peer in _link.Peers.Where(peer => peer.IsConnected))
            AskForAnswer(peer);
        SpreadLoadedBy(NetSession.HostId);
    }

    private void LoadHere(string name)
    {
        NumOfLoads++;
        CurrentName = name;
        _loadedBy.Clear();
        Listeners.Tell(LoadStarted, name, nameof(LoadStarted));
        _objects.KeepThroughLoad();
        _objects.FindPlaced(GameHost.Current.Scenes.LoadNow(name));
    }

    private void FinishIfDue()
    {
        if (IsOver || _deadline is not { } deadline
            || GameHost.Current.Clock.RealTime < deadline && _link.Peers.Exists(static peer => peer.NumOfAnswersOwed > 0))
        {
            return;
        }

        _deadline = null;
        ulong[] completed = [.. _session.ConnectedClients.Where(HasScene)];
        SceneLoadResult result = new(CurrentName!, completed, [.. _session.ConnectedClients.Except(completed)]);
        Listeners.Tell(LoadedByAll, result, nameof(LoadedByAll));
    }

    private void SendLoad(string name, Peer? to)
    {
        _link.Begin(RecordKind.LoadScene).WriteText(name);
        _link.Send(to);
        _link.Flush();
    }

    private void AskForAnswer(Peer peer)
    {
        peer.NumOfAnswersOwed++;
        _link.Begin(RecordKind.Synchronised);
        _link.Send(peer);
    }

    private void SpreadLoadedBy(ulong client)
    {
        SendLoadedBy(client, to: null);
        TellLoadedBy(client);
    }

    private void SendLoadedBy(ulong client, Peer? to)
    {
        _link.Begin(RecordKind.SceneLoaded).WriteUnsigned(client);
        _link.Send(to);
    }
}
