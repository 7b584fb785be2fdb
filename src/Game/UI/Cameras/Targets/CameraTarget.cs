using System.Numerics;
using Ironwake.Utils;

namespace Ironwake.UI.Cameras.Targets;

/// <summary>Where the camera should stand and how much it should see.</summary>
/// <param name="position">In the world; z is the camera's own.</param>
/// <param name="orthographicSize">Half the height of the view, in metres.</param>
public sealed class CameraTarget(Vector3 position, float orthographicSize) : IEquatable<CameraTarget>
{
    private const float SMALLEST_SQUARED_DISTANCE = 9.9999994e-11f;
    private const float SMALLEST_SHARE_OF_SIZE = 1e-6f;

    public Vector3 Position { get; } = position;

    public float OrthographicSize { get; } = orthographicSize;

    /// <summary>Equal are two targets that look the same, whatever rounding did to them.</summary>
    public bool Equals(CameraTarget? other) =>
        other is not null
        && Vector3.DistanceSquared(Position, other.Position) < SMALLEST_SQUARED_DISTANCE
        && AreAlike(OrthographicSize, other.OrthographicSize);

    public override bool Equals(object? obj) => Equals(obj as CameraTarget);

    public override int GetHashCode() => this.GetHashCode(Position, OrthographicSize);

    public override string ToString() => $"CameraTarget: {Position}  Orthographic size: {OrthographicSize}";

    private static bool AreAlike(float one, float other) =>
        MathF.Abs(one - other) < MathF.Max(SMALLEST_SHARE_OF_SIZE * MathF.Max(MathF.Abs(one), MathF.Abs(other)), float.Epsilon * 8);
}
