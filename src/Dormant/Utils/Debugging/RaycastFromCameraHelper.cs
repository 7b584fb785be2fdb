using Ironwake.Engine;
using Ironwake.Engine.Input;
using Ironwake.Engine.Physics;

namespace Ironwake.Utils.Debugging;

/// <summary>C logs which shape lies under the pointer.</summary>
public sealed class RaycastFromCameraHelper : CheaterBase
{
    protected override void OnFrame()
    {
        if (!GameHost.Current.Input.WasReleased(KeyCode.C))
            return;

        Shape[] hit = new Shape[1];
        GameHost.Current.Physics.OverlapPoint(PointerInWorld, hit, LayerMask.All);
        Log.Information($"Hit info collider: {hit[0]}");
    }
}
