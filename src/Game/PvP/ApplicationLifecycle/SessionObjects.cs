using Ironwake.Engine;
using Ironwake.Engine.Network;
using Ironwake.PvP.ConnectionManagement;
using Ironwake.PvP.Infrastructure;
using Ironwake.PvP.Popups;

namespace Ironwake.PvP.ApplicationLifecycle;

/// <summary>The tear-down of an online session.</summary>
public static class SessionObjects
{
    /// <summary>The lobby is given up first, and the link last, when nobody listens to it any more.</summary>
    private static readonly Type[] Order =
    [
        typeof(ApplicationController), typeof(ConnectionManager), typeof(PopupManager), typeof(ConnectionStatusMessageUIManager),
        typeof(NimbusServicesUIHandler), typeof(UpdateRunner), typeof(IWNetworkManager),
    ];

    /// <summary>Destroys whatever there is of them, inside the call. The scenes and screens stay.</summary>
    /// <param name="keepsPopups">For a popup that tells why the session ends.</param>
    public static void DestroyAll(bool keepsPopups = false)
    {
        List<INetworkObject> found = GameHost.Current.Scenes.Persistent.FindAll<INetworkObject>(includeInactive: true);
        foreach (INetworkObject thing in found.Where(thing => !(keepsPopups && thing is PopupManager)).OrderBy(thing => Array.IndexOf(Order, thing.GetType())))
            thing.DestroyNetworkObject();
    }
}

/// <summary>One of the objects that live as long as an online session.</summary>
public interface INetworkObject
{
    /// <summary>Lets go of what it holds, and destroys its scene object.</summary>
    void DestroyNetworkObject();
}

/// <summary>The game's network session.</summary>
public sealed class IWNetworkManager : NetSession, INetworkObject
{
    public const string ObjectName = "NetworkManager";

    public void DestroyNetworkObject()
    {
        Shutdown();
        SceneObject.Destroy();
    }
}

/// <summary>Lets its object outlive scenes.</summary>
public sealed class DontDestroy : SceneComponent
{
    protected override void OnCreated() => GameHost.Current.Scenes.Keep(SceneObject);
}
