using System.Numerics;

namespace Ironwake.Engine.Network;

/// <summary>
/// What can be spawned, by key: whatever has a handler or was added, and every template of the game's catalogue
/// whose root is a <see cref="NetObject"/>. A key from outside reaches nothing else.
/// </summary>
public sealed class NetTemplates
{
    private readonly Dictionary<string, Template> _added = [];
    private readonly Dictionary<string, INetObjectHandler> _handlers = [];

    public IReadOnlyCollection<string> Keys => _added.Keys;

    internal int Hash => FixedText.Hash(string.Join('\n', _added.Keys.Order(StringComparer.Ordinal)));

    public void Add(Template template) => _added[template.Address] = template;

    public void Remove(Template template) => _added.Remove(template.Address);

    public void SetHandler(string key, INetObjectHandler handler) => _handlers[key] = handler;

    public void RemoveHandler(string key) => _handlers.Remove(key);

    /// <summary>An object of that key in the active scene, not yet spawned; none for an unknown key.</summary>
    public NetObject? Create(string key, ulong owner = NetSession.HostId, Vector3 position = default, Rotation rotation = default)
    {
        if (_handlers.TryGetValue(key, out INetObjectHandler? handler))
        {
            NetObject handed = handler.Create(owner, position, rotation);
            handed.Key = key;
            return handed;
        }

        GameHost host = GameHost.Current;
        if (!_added.TryGetValue(key, out Template? template) && !host.Assets.TryLoad(key, out template)
            || template.Root.GetComponent<NetObject>() is null)
        {
            return null;
        }

        SceneObject copy = template.Build();
        (copy.Transform.Position, copy.Transform.Rotation) = (position, rotation);
        host.Scenes.Active.Add(copy);
        return copy.GetRequiredComponent<NetObject>();
    }

    /// <summary>Gives the object to its handler, if it has one.</summary>
    internal bool TryRelease(NetObject despawned)
    {
        if (despawned.IsGone || despawned.Key is not { } key || !_handlers.TryGetValue(key, out INetObjectHandler? handler))
            return false;

        handler.Release(despawned);
        return true;
    }
}
