namespace Ironwake.Engine.Network;

/// <summary>
/// A component with variables and calls, on or below a <see cref="NetObject"/>. They work on an inactive object too.
/// </summary>
public abstract class NetComponent : SceneComponent
{
    public NetObject Object
    {
        get => field ??= SceneObject.GetComponentInParents<NetObject>(includeInactive: true)
            ?? throw new InvalidOperationException($"{this} belongs to no network object.");
        internal set;
    }

    public bool IsSpawned => Object.IsSpawned;

    /// <summary>The object is spawned, and this device decides.</summary>
    public bool IsHost => Object.Objects is { IsServer: true };

    /// <summary>The object is spawned, and this device follows.</summary>
    public bool IsGuest => Object.Objects is { IsServer: false };

    /// <summary>Names the variables and calls, in the same order on every device. It runs once, at the first spawn.</summary>
    protected internal virtual void RegisterNetwork(NetRegistry registry) { }

    /// <summary>A life begins. On a guest every variable has its value by now; the polled ones are applied afterwards.</summary>
    protected internal virtual void OnNetworkSpawn() { }

    /// <summary>
    /// Follows each spawn once. The end of the session does not bring it: the object stays, and hears it when it is
    /// despawned or goes.
    /// </summary>
    protected internal virtual void OnNetworkDespawn() { }
}
