/*
 * Reuses network objects instead of making a new one at each spawn. Spawning the pool gives each
 * listed template a queue and registers a handler with the session; the handler's Create takes an
 * object through GetNetworkObject, and its Release puts it back through ReturnNetworkObject.
 * Despawning removes the handlers and drops the queues. A template has to go through AddPrefab
 * before either method is called for it, or the dictionary lookup throws.
 */
using System.Numerics;
using Ironwake.Engine;
using Ironwake.Engine.Network;

namespace Ironwake.PvP.Infrastructure;

/// <summary>While it is spawned, the session takes the objects of its templates from it, and gives them back to it.</summary>
public sealed class NetworkObjectPool : NetComponent
{
    private readonly Dictionary<Template, Queue<NetObject>> _pooledObjects = [];
    private bool _hasInitialized;

    /// <summary>
    /// Reads as null once the stored pool is gone, so that a later pool can take its place.
    /// </summary>
    public static NetworkObjectPool? Singleton { get => field.Exists() ? field : null; private set; }

    public IReadOnlyList<PoolConfigObject> PooledPrefabsList { get; init; } = [];

    /// <summary>It works once in the pool's life.</summary>
    public void InitializePool()
    {
        if (_hasInitialized)
            return;

        foreach (PoolConfigObject config in PooledPrefabsList)
            AddPrefab(config.Prefab, config.PrewarmCount);
        _hasInitialized = true;
    }

    /// <summary>The objects that wait in the pool stay in their scene.</summary>
    public void ClearPool()
    {
        // The keys tell which handlers to remove, so this has to come before the clearing.
        foreach (Template prefab in _pooledObjects.Keys)
            NetSession.Current?.Config.Templates.RemoveHandler(prefab.Address);
        _pooledObjects.Clear();
    }

    public void AddPrefab(Template prefab, int prewarmCount = 0)
    {
        // The queue comes before the prewarming, because ReturnNetworkObject looks it up. Adding a
        // template again replaces its queue and drops whatever waited there.
        _pooledObjects[prefab] = new Queue<NetObject>();
        for (int i = 0; i < prewarmCount; i++)
            ReturnNetworkObject(Create(prefab), prefab);
        NetSession.Current?.Config.Templates.SetHandler(prefab.Address, new PooledPrefabInstanceHandler(prefab, this));
    }

    public NetObject GetNetworkObject(Template prefab, Vector3 position = default, Rotation rotation = default)
    {
        // An empty queue makes one more object, so the prewarm count is no upper limit.
        NetObject taken = _pooledObjects[prefab].TryDequeue(out NetObject? waiting) ? waiting : Create(prefab);
        taken.SceneObject.IsActive = true;
        (taken.Transform.Position, taken.Transform.Rotation) = (position, rotation);
        return taken;
    }

    public void ReturnNetworkObject(NetObject returned, Template prefab)
    {
        returned.SceneObject.IsActive = false;
        _pooledObjects[prefab].Enqueue(returned);
    }

    protected override void OnCreated()
    {
        if (Singleton is null)
            Singleton = this;
        else
            SceneObject.Destroy();
    }

    protected override void OnNetworkSpawn() => InitializePool();

    protected override void OnNetworkDespawn() => ClearPool();

    private static NetObject Create(Template prefab) => prefab.Instantiate().GetRequiredComponent<NetObject>();

    /// <summary>
    /// Create and Release aren't told the template, so each handler carries its own.
    /// </summary>
    private sealed class PooledPrefabInstanceHandler(Template prefab, NetworkObjectPool pool) : INetObjectHandler
    {
        public NetObject Create(ulong owner, Vector3 position, Rotation rotation) => pool.GetNetworkObject(prefab, position, rotation);

        public void Release(NetObject despawned) => pool.ReturnNetworkObject(despawned, prefab);
    }
}

/// <summary>A template that is pooled, and how many copies are made in advance.</summary>
public readonly record struct PoolConfigObject(Template Prefab, int PrewarmCount);
