namespace Ironwake.Engine.Network;

/// <summary>The spawned objects of a session, and what the host sends of them.</summary>
public sealed partial class NetObjects
{
    /// <summary>In bytes. Well below the longest message of a guest.</summary>
    private const int FullStateRecord = 1024;

    private readonly NetSession _session;
    private readonly NetLink _link;
    private readonly Dictionary<ulong, NetObject> _byId = [];
    private readonly List<NetObject> _inOrder = [];
    private readonly List<string> _keys = [];
    private readonly Dictionary<string, int> _keyNumbers = [];
    private readonly NetWriter _changes = new();
    private List<NetObject> _placed = [];
    private NetWriter? _stateRecord;
    private ulong _lastChangedId;
    private ulong _lastId;

    internal NetObjects(NetSession session, NetLink link) => (_session, _link) = (session, link);

    [Flags]
    private enum SpawnFlags : byte
    {
        DestroyWithScene = 1,
        Lasting = 2,
        Player = 4,
        Placed = 8,
    }

    /// <summary>Oldest first.</summary>
    public IReadOnlyList<NetObject> Spawned => _inOrder;

    internal bool IsServer => _session.IsServer;

    internal NetSession Session => _session;

    public NetObject? Find(ulong id) => _byId.TryGetValue(id, out NetObject? found) && !found.IsGone ? found : null;

    public NetObject? FindPlayerObject(ulong client) => _inOrder.Find(thing => thing.IsPlayerObject && thing.Owner == client);

    internal void Spawn(NetObject thing, ulong owner, bool destroyWithScene)
    {
        if (thing.IsSpawned)
            throw new InvalidOperationException($"{thing} is spawned already.");
        if (thing.Place is null)
            NumberKey(thing.Key ?? throw new InvalidOperationException($"{thing} has no key."));

        bool isBeforeScenes = _session.Scenes!.CurrentName is null && thing.SceneObject.Parent is null;
        Add(thing, ++_lastId, owner, destroyWithScene, isLasting: !destroyWithScene && (isBeforeScenes || thing.IsPlayerObject));
        foreach (NetVar variable in thing.Registry.Variables)
            variable.TakeChange();
        SendSpawn(thing, to: null);
        thing.TellSpawned();
    }

    internal void SpawnPlayerObject(ulong client)
    {
        if (_session.Config.PlayerTemplate is not { } key)
            return;

        NetObject player = _session.Config.Templates.Create(key, client) ?? throw new InvalidOperationException($"\"{key}\" can't be spawned.");
        player.IsPlayerObject = true;
        Spawn(player, client, destroyWithScene: false);
    }

    internal void Remove(NetObject thing)
    {
        if (IsServer)
        {
            SendChanges(thing);
            _link.Begin(RecordKind.Despawn).WriteUnsigned(thing.Id);
            _link.Send();
        }

        _byId.Remove(thing.Id);
        _inOrder.Remove(thing);
        if (thing.IsLasting)
            _session.Lasting.Remove(thing.SceneObject);
    }

    /// <summary>A leaver's things in a scene are only switched off: screens may still hold them.</summary>
    internal void RemoveObjectsOf(ulong client)
    {
        foreach (NetObject thing in _inOrder.FindAll(thing => thing.Owner == client))
        {
            thing.Despawn(destroy: thing.IsLasting);
            thing.SceneObject.IsActive = false;
        }
    }

    internal void End()
    {
        foreach (NetObject thing in _inOrder)
            thing.LeaveStanding();
        _inOrder.Clear();
        _byId.Clear();
    }

    internal void KeepThroughLoad()
    {
        foreach (NetObject thing in _inOrder)
        {
            if (thing is { DestroyWithScene: false, IsLasting: false, SceneObject.Parent: null })
                MakeLasting(thing);
        }
    }

    internal void FindPlaced(Scene scene)
    {
        // Copies of templates that the scene made as it woke are not part of it: they are spawned by whoever made them.
        _placed = scene.FindAll<NetObject>(includeInactive: true).FindAll(thing => thing.Key is null);
        for (int i = 0; i < _placed.Count; i++)
            _placed[i].Place = i;
    }

    internal void SpawnPlaced()
    {
        foreach (NetObject thing in _placed.Where(thing => _session.Link == _link && !thing.IsGone && !thing.IsSpawned))
            Spawn(thing, NetSession.HostId, destroyWithScene: true);
    }

    internal void SendKeys(Peer to)
    {
        foreach (string key in _keys)
            SendKey(key, to);
    }

    /// <summary>Those that came with the scene go first.</summary>
    internal void SendSpawns(Peer to, bool lasting)
    {
        foreach (NetObject thing in _inOrder.Where(thing => thing.IsLasting == lasting).OrderBy(thing => thing.Place is null))
            SendSpawn(thing, to);
    }

    internal void SendChanges()
    {
        for (int i = 0; i < _inOrder.Count; i++)
        {
            // An object that never was active isn't told when it goes.
            if (_inOrder[i].IsGone)
            {
                SendStateRecord();
                _inOrder[i--].Despawn(destroy: false);
            }
            else
            {
                NoteChanges(_inOrder[i]);
            }
        }

        SendStateRecord();
    }

    internal void SendCall<T>(NetObject thing, int number, T arguments)
    {
        SendChanges(thing);
        NetWriter record = _link.Begin(RecordKind.Call);
        record.WriteUnsigned(thing.Id);
        record.WriteCount(number);
        record.Write(arguments);
        _link.Send();
    }

    private void Add(NetObject thing, ulong id, ulong owner, bool destroyWithScene, bool isLasting)
    {
        thing.Enter(this, id, owner, destroyWithScene);
        _byId.Add(id, thing);
        _inOrder.Add(thing);
        thing.IsLasting = false;
        if (isLasting)
            MakeLasting(thing);
    }

    private void MakeLasting(NetObject thing)
    {
        thing.IsLasting = true;
        GameHost.Current.Scenes.Keep(thing.SceneObject);
        _session.Lasting.Add(thing.SceneObject);
    }

    private void NumberKey(string key)
    {
        if (!_keyNumbers.TryAdd(key, _keys.Count))
            return;
        _keys.Add(key);
        SendKey(key, to: null);
    }

    private void SendKey(string key, Peer? to)
    {
        _link.Begin(RecordKind.Key).WriteText(key);
        _link.Send(to);
    }

    private void SendSpawn(NetObject thing, Peer? to)
    {
        SpawnFlags flags = (thing.DestroyWithScene ? SpawnFlags.DestroyWithScene : 0) | (thing.IsLasting ? SpawnFlags.Lasting : 0)
            | (thing.IsPlayerObject ? SpawnFlags.Player : 0) | (thing.Place is null ? 0 : SpawnFlags.Placed);

        NetWriter record = _link.Begin(RecordKind.Spawn);
        record.WriteUnsigned(thing.Id);
        record.WriteUnsigned(thing.Owner);
        record.WriteByte((byte)flags);
        record.WriteCount(thing.Place ?? _keyNumbers[thing.Key!]);
        if (thing.Place is null)
        {
            record.Write(NetPose.Of(thing.Transform.Position2D, thing.Transform.Rotation));
            record.WriteFloat(thing.Transform.Position.Z);
        }

        foreach (NetVar variable in thing.Registry.Variables)
            variable.Write(record);
        _link.Send(to);
    }

    private void SendChanges(NetObject thing)
    {
        NoteChanges(thing);
        SendStateRecord();
    }

    /// <summary>Objects share a record, each named by its distance from the one before. Send it before any other is begun.</summary>
    private void NoteChanges(NetObject thing)
    {
        if (thing.IsGone || !IsServer)
            return;

        _changes.Clear();
        List<NetVar> variables = thing.Registry.Variables;
        for (int i = 0; i < variables.Count; i++)
        {
            if (!variables[i].TakeChange())
                continue;
            _changes.WriteCount(i);
            variables[i].WriteChange(_changes);
        }

        if (_changes.Length == 0)
            return;
        if (_stateRecord?.Length + _changes.Length > FullStateRecord)
            SendStateRecord();

        _stateRecord ??= _link.Begin(RecordKind.State);
        _stateRecord.WriteUnsigned(thing.Id - _lastChangedId);
        _stateRecord.WriteBytes(_changes.Written);
        _lastChangedId = thing.Id;
    }

    private void SendStateRecord()
    {
        if (_stateRecord is null)
            return;

        (_stateRecord, _lastChangedId) = (null, 0);
        _link.Send();
    }
}
