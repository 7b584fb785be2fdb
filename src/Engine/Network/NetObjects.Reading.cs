using System.Numerics;

namespace Ironwake.Engine.Network;

// What arrives about objects. A record for one that is gone is dropped: it may have been on its way.
public sealed partial class NetObjects
{
    /// <summary>Far beyond any honest host. They bound what a dishonest one can make a guest hold.</summary>
    private const int MaxNumOfKeys = 2048, MaxNumOfObjects = 8192;

    private readonly List<NetVar> _arrived = [];
    private readonly NetReader _arrivedChanges = new();

    internal void ReadKey(NetReader record)
    {
        if (_keys.Count >= MaxNumOfKeys)
            throw new NetProtocolException("There are too many templates.");
        _keys.Add(record.ReadText());
    }

    internal void ReadSpawn(NetReader record)
    {
        (ulong id, ulong owner, SpawnFlags flags) = (record.ReadUnsigned(), record.ReadUnsigned(), (SpawnFlags)record.ReadByte());
        if (id is 0 or NetObject.None || _byId.ContainsKey(id) || _byId.Count >= MaxNumOfObjects)
            throw new NetProtocolException($"There can't be a new object {id}.");

        bool isPlaced = flags.HasFlag(SpawnFlags.Placed);
        NetObject thing = isPlaced ? _placed[record.ReadIndex(_placed.Count)] : Create(record, owner);
        if (thing.IsGone || _session.Link != _link)
            return;

        thing.IsPlayerObject = flags.HasFlag(SpawnFlags.Player);
        Add(thing, id, owner, flags.HasFlag(SpawnFlags.DestroyWithScene), isLasting: !isPlaced && flags.HasFlag(SpawnFlags.Lasting));
        List<NetVar> variables = thing.Registry.Variables;
        foreach (NetVar variable in variables)
            variable.ReadFirst(record);
        record.ExpectEnd();

        thing.TellSpawned();
        for (int i = 0; i < variables.Count && thing.IsSpawned; i++)
            variables[i].Apply();
    }

    internal void ReadDespawn(NetReader record)
    {
        if (Find(record.ReadUnsigned()) is { } thing)
            thing.Despawn(destroy: thing.Place is null);
    }

    internal void ReadState(NetReader record)
    {
        for (ulong id = 0; !record.IsAtEnd;)
        {
            id += record.ReadUnsigned();
            _arrivedChanges.Reset(record.ReadBytes());
            if (Find(id) is { } thing)
                ReadChanges(thing, _arrivedChanges);
        }
    }

    internal void ReadCall(NetReader record, ulong sender)
    {
        if (Find(record.ReadUnsigned()) is { Registry.Calls: var calls })
            calls[record.ReadIndex(calls.Count)].Receive(record, sender);
    }

    /// <summary>All values of the object are there before the first listener hears of one.</summary>
    private void ReadChanges(NetObject thing, NetReader record)
    {
        List<NetVar> variables = thing.Registry.Variables;
        _arrived.Clear();
        while (!record.IsAtEnd)
        {
            NetVar variable = variables[record.ReadIndex(variables.Count)];
            if (variable.ReadChange(record))
                _arrived.Add(variable);
        }

        for (int i = 0; i < _arrived.Count && thing.IsSpawned; i++)
            _arrived[i].TellChange();
    }

    private NetObject Create(NetReader record, ulong owner)
    {
        string key = _keys[record.ReadIndex(_keys.Count)];
        NetPose pose = record.Read<NetPose>();
        return _session.Config.Templates.Create(key, owner, new Vector3(pose.Position, record.ReadFloat()), pose.Rotation)
            ?? throw new NetProtocolException("The template is none that can be spawned.");
    }
}
