using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;

namespace Ironwake.Engine.Physics;

/// <summary>
/// A ray without end, prepared for meeting many boxes. It meets one that reaches to its left, to its right and ahead
/// of its origin; the three are tested side by side.
/// </summary>
internal readonly struct Ray
{
    // For each of the three, how much the box's four edges count towards its hindmost corner.
    private readonly Vector128<float> _minX, _minY, _maxX, _maxY;
    private readonly Vector128<float> _limits;

    public Ray(Vector2 origin, Vector2 direction)
    {
        Vector128<float> x = Vector128.Create(-direction.Y, direction.Y, -direction.X, 0);
        Vector128<float> y = Vector128.Create(direction.X, -direction.X, -direction.Y, 0);
        Vector128<float> zero = Vector128<float>.Zero;
        (_minX, _maxX) = (Vector128.Max(x, zero), Vector128.Max(-x, zero));
        (_minY, _maxY) = (Vector128.Max(y, zero), Vector128.Max(-y, zero));
        _limits = x * origin.X + y * origin.Y;
    }

    /// <param name="edges">As a <see cref="Box"/> keeps them.</param>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public bool Crosses(Vector128<float> edges) =>
        Vector128.LessThanOrEqualAll(_minX * edges[0] + _minY * edges[1] + _maxX * edges[2] + _maxY * edges[3], _limits);
}
