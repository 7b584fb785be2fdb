using System.Numerics;

namespace Ironwake.Effects.Shields;

/// <summary>The outline of a shield around its object's place: a circle, or a piece of one. Angles are in radians.</summary>
public readonly record struct ShieldArc(float RadiusInM, float FromAngle, float ToAngle)
{
    /// <summary>The share of a piece, at each end, over which it fades out.</summary>
    private const float FadingShare = 0.14f;

    public bool IsClosed => ToAngle - FromAngle >= MathF.Tau - 0.001f;

    /// <param name="along">From 0 at one end to 1 at the other.</param>
    public Vector2 FindDirection(float along)
    {
        (float sin, float cos) = MathF.SinCos(float.Lerp(FromAngle, ToAngle, along));
        return new Vector2(cos, sin);
    }

    /// <summary>How much of the shield is seen in a direction, from 0 to 1.</summary>
    public float FindPresence(Vector2 direction)
    {
        if (IsClosed)
            return 1;

        float fromMiddle = MathF.Acos(Math.Clamp(Vector2.Dot(Vector2.Normalize(direction), FindDirection(0.5f)), -1, 1));
        return Math.Clamp((0.5f - fromMiddle / (ToAngle - FromAngle)) / FadingShare, 0, 1);
    }
}
