namespace Ironwake.Engine.Network;

/// <summary>
/// Makes a tree of scene objects known on every device, under one id for one life. The <see cref="NetComponent"/>s in the
/// tree are found by their place in it, at the first spawn; those below another network object are that one's.
/// </summary>
public sealed class NetObject : SceneComponent
{
    /// <summary>The id that no object has.</summary>
    public const ulong None = ulong.MaxValue;

    private readonly List<NetComponent> _components = [];
    private bool _isDespawnOwed;

    /// <summary>By which a guest makes its own copy: the template's address, unless it is set.</summary>
    public string? Key { get => field ?? SceneObject.Template?.Address; set; }

    /// <summary>Never 0. It stays after a despawn, until the next spawn.</summary>
    public ulong Id { get; private set; } = None;

    public ulong Owner { get; private set; }

    /// <summary>False also once the session has ended.</summary>
    public bool IsSpawned => Objects is not null;

    public bool DestroyWithScene { get; private set; }

    internal NetObjects? Objects { get; private set; }

    internal NetRegistry Registry => field ??= Register();

    /// <summary>Its place among the network objects that came with the scene.</summary>
    internal int? Place { get; set; }

    /// <summary>It outlives scenes, and ends with the session.</summary>
    internal bool IsLasting { get; set; }

    internal bool IsPlayerObject { get; set; }

    /// <summary>
    /// Makes the object appear on the guests, with its pose and the values that its variables have now. Without a
    /// session that this device hosts, nothing happens.
    /// </summary>
    public void Spawn(ulong owner = NetSession.HostId, bool destroyWithScene = false)
    {
        if (NetSession.Current is { IsServer: true } session)
            session.Objects!.Spawn(this, owner, destroyWithScene);
    }

    /// <summary>Ends this life on every device. A guest only forgets the object, and hears no more of it.</summary>
    /// <param name="destroy">Whether this device's copy is destroyed, or given to its handler. The guests' copies always are.</param>
    public void Despawn(bool destroy = true)
    {
        Objects?.Remove(this);
        Objects = null;
        if (!_isDespawnOwed)
            return;

        _isDespawnOwed = false;
        Tell(static component => component.OnNetworkDespawn());
        if (destroy && NetSession.Current?.Config.Templates.TryRelease(this) != true)
            SceneObject.Destroy();
    }

    protected internal override void OnGone() => Despawn(destroy: false);

    internal void Enter(NetObjects objects, ulong id, ulong owner, bool destroyWithScene)
    {
        Despawn(destroy: false);
        (Objects, Id, Owner, DestroyWithScene) = (objects, id, owner, destroyWithScene);
    }

    internal void TellSpawned()
    {
        _isDespawnOwed = true;
        Tell(static component => component.OnNetworkSpawn());
    }

    /// <summary>The session has ended. The object stays as it is, and hears of its despawn when it goes.</summary>
    internal void LeaveStanding() => Objects = null;

    private void Tell(Action<NetComponent> news)
    {
        foreach (NetComponent component in _components)
        {
            try
            {
                news(component);
            }
            catch (Exception exception) when (exception is not NetProtocolException)
            {
                Log.Exception(exception, component.ToString());
            }
        }
    }

    private NetRegistry Register()
    {
        NetRegistry registry = new(this);
        Collect(SceneObject);
        foreach (NetComponent component in _components)
        {
            component.Object = this;
            component.RegisterNetwork(registry);
        }

        return registry;
    }

    private void Collect(SceneObject at)
    {
        _components.AddRange(at.Components.OfType<NetComponent>());
        foreach (SceneObject child in at.Children.Where(child => child.GetComponent<NetObject>() is null))
            Collect(child);
    }
}
