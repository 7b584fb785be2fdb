using System.Numerics;
using Ironwake.Utils.DataStructures;

namespace Ironwake.Utils.Clamping;

/// <summary>Keeps a position within a pyramid. A clamped position in space has z = 0.</summary>
public sealed class PyramidPositionClamper(IPyramid pyramid) : IPositionClamper
{
    public Vector2 Clamp(Vector2 position)
    {
        float x = position.X.ClampLowFirst(pyramid.BottomLeftVertex.X, pyramid.BottomRightVertex.X);
        return new Vector2(x, position.Y.ClampLowFirst(pyramid.BottomLeftVertex.Y, pyramid.FindMaxY(x)));
    }

    public Vector3 Clamp(Vector3 position) => new(Clamp(new Vector2(position.X, position.Y)), 0);
}
