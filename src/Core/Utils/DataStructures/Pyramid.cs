using System.Numerics;

namespace Ironwake.Utils.DataStructures;

/// <summary>A triangular area of the world that stands on a level base.</summary>
public sealed class Pyramid(Vector2 bottomLeftVertex, Vector2 bottomRightVertex, Vector2 topCenterVertex)
{
    public Vector2 BottomLeftVertex { get; } = bottomLeftVertex;

    public Vector2 BottomRightVertex { get; } = bottomRightVertex;

    public Vector2 TopCenterVertex { get; } = topCenterVertex;

    public float Width { get; } = bottomRightVertex.X - bottomLeftVertex.X;

    public float Height { get; } = topCenterVertex.Y - bottomLeftVertex.Y;

    /// <summary>The y of the slope above an x; below the base for an x outside.</summary>
    public float FindMaxY(float globalXPosition)
    {
        float halfWidth = Width / 2;
        float distanceToCentre = Math.Abs(TopCenterVertex.X - globalXPosition);
        return BottomLeftVertex.Y + Height * (halfWidth - distanceToCentre) / halfWidth;
    }

    /// <summary>From where to where the area reaches at a height above its base.</summary>
    public IRange<float> FindGlobalXRange(float localYPosition)
    {
        float halfWidth = Width / 2 * (1 - localYPosition / Height);
        return new Range<float>(TopCenterVertex.X - halfWidth, TopCenterVertex.X + halfWidth);
    }
}

/// <summary>An upright area of the world.</summary>
public sealed record Rectangle(float MinX, float MaxX, float MinY, float MaxY);
