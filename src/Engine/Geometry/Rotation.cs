using System.Numerics;

namespace Ironwake.Engine;

/// <summary>
/// A turn in the plane: an angle about z in degrees, and whether the thing is also turned half about the
/// vertical axis. The two are kept as they were set and never read back out of a matrix.
/// </summary>
public readonly record struct Rotation(float Angle, bool IsMirrored = false)
{
    public static readonly Rotation Identity = default;

    /// <summary>The direction of the thing's own x axis.</summary>
    public Vector2 Right => Axes.Right;

    /// <summary>The direction of the thing's own y axis.</summary>
    public Vector2 Up => Axes.Up;

    internal (Vector2 Right, Vector2 Up) Axes
    {
        get
        {
            (float sin, float cos) = MathF.SinCos(float.DegreesToRadians(Angle));
            return IsMirrored ? (new(-cos, sin), new(sin, cos)) : (new(cos, sin), new(-sin, cos));
        }
    }

    /// <summary>Angles about x, y and z, each from 0 up to but not including 360.</summary>
    public Vector3 EulerAngles => new(0, IsMirrored ? 180 : 0, Normalise(Angle));

    /// <summary>The rotation of a child with the rotation <paramref name="child"/> below this one.</summary>
    public Rotation Combine(Rotation child) =>
        new((child.IsMirrored ? -Angle : Angle) + child.Angle, IsMirrored ^ child.IsMirrored);

    /// <summary>The rotation that a child below this one needs to end up with <paramref name="world"/>.</summary>
    public Rotation ToLocal(Rotation world)
    {
        bool isMirrored = IsMirrored ^ world.IsMirrored;
        return new Rotation(world.Angle - (isMirrored ? -Angle : Angle), isMirrored);
    }

    /// <summary>The same angle, from 0 up to but not including 360.</summary>
    public static float Normalise(float angle)
    {
        if (angle is >= 0 and < 360)
            return angle;

        float rest = angle % 360;
        if (rest < 0)
            rest += 360;
        return rest >= 360 ? 0 : rest;
    }

    /// <summary>The shorter way to turn from one angle to another, in degrees from -180 to 180.</summary>
    public static float ShortestTurn(float from, float to)
    {
        float turn = Normalise(to - from);
        return turn < 180 ? turn : turn - 360;
    }

    /// <summary>The rotation whose right axis points along <paramref name="direction"/>, never mirrored.</summary>
    public static Rotation Facing(Vector2 direction) =>
        new(float.RadiansToDegrees(MathF.Atan2(direction.Y, direction.X)));
}
