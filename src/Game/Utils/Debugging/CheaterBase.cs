using System.Numerics;
using Ironwake.Engine;

namespace Ironwake.Utils.Debugging;

/// <summary>A developer's tool. It destroys its object when it is created, so none can act in the game.</summary>
public abstract class CheaterBase : SceneComponent
{
    /// <summary>For tests and test scenes alone.</summary>
    public bool IsKept { get; init; }

    protected static Vector2 PointerInWorld =>
        GameHost.Current.Drawing.MainCamera?.ScreenToWorld(GameHost.Current.Input.PointerPosition) ?? Vector2.Zero;

    protected sealed override void OnCreated()
    {
        if (!IsKept)
            SceneObject.Destroy();
    }
}
