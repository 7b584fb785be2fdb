using System.Numerics;

namespace Ironwake.Utils.Clamping;

/// <summary>Keeps a position within an area.</summary>
public interface IPositionClamper
{
    Vector2 Clamp(Vector2 position);

    Vector3 Clamp(Vector3 position);
}
