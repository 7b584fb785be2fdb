/*
 * Derives a triangle's size and slopes from its three corners, once, when it is built. The sums
 * take the base as level and the top as midway between the base corners.
 */
using System.Numerics;

namespace Ironwake.Utils.DataStructures;

/// <inheritdoc cref="IPyramid"/>
public sealed class Pyramid(Vector2 bottomLeftVertex, Vector2 bottomRightVertex, Vector2 topCenterVertex) : IPyramid
{
    public Vector2 BottomLeftVertex { get; } = bottomLeftVertex;

    public Vector2 BottomRightVertex { get; } = bottomRightVertex;

    public Vector2 TopCenterVertex { get; } = topCenterVertex;

    public float Width { get; } = bottomRightVertex.X - bottomLeftVertex.X;

    public float Height { get; } = topCenterVertex.Y - bottomLeftVertex.Y;

    /// <summary>
    /// With base corners (0, 0) and (10, 0) and top (5, 4), x = 5 gives 4, x = 0 gives 0 and x = -5
    /// gives -4.
    /// </summary>
    public float FindMaxY(float globalXPosition)
    {
        float halfWidth = Width / 2;
        float distanceToCentre = Math.Abs(TopCenterVertex.X - globalXPosition);
        return BottomLeftVertex.Y + Height * (halfWidth - distanceToCentre) / halfWidth;
    }

    public IRange<float> FindGlobalXRange(float localYPosition)
    {
        float halfWidth = Width / 2 * (1 - localYPosition / Height);
        return new Range<float>(TopCenterVertex.X - halfWidth, TopCenterVertex.X + halfWidth);
    }
}
