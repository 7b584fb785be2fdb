using System.Numerics;

namespace Ironwake.Engine.Network;

/// <summary>Stands in for a template where its objects come from a pool or a factory.</summary>
public interface INetObjectHandler
{
    /// <summary>An object for a spawn, standing in a scene.</summary>
    NetObject Create(ulong owner, Vector3 position, Rotation rotation);

    /// <summary>Takes a despawned object back, which would else be destroyed.</summary>
    void Release(NetObject despawned);
}
