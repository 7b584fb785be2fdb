namespace Ironwake.PvP.ApplicationLifecycle;

/// <summary>One of the objects that live as long as an online session.</summary>
public interface INetworkObject
{
    /// <summary>Lets go of what it holds, and destroys its scene object.</summary>
    void DestroyNetworkObject();
}
