using System.Numerics;

namespace Ironwake.PvP.Replication;

/// <summary>A place or a velocity in some four bytes, to a 32nd of a metre.</summary>
public readonly record struct NetPoint(int X, int Y)
{
    private const float StepsInAMetre = 32;

    /// <summary>Nothing in a battle is further out, or faster.</summary>
    private static readonly Vector2 Limit = new(1000);

    public Vector2 Value => Vector2.Clamp(new Vector2(X, Y) / StepsInAMetre, -Limit, Limit);

    public static NetPoint Of(Vector2 value) => new((int)MathF.Round(value.X * StepsInAMetre), (int)MathF.Round(value.Y * StepsInAMetre));
}
