using Ironwake.Engine.Network;

namespace Ironwake.PvP.ApplicationLifecycle;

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
