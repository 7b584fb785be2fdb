using System.Numerics;

namespace Ironwake.Utils.DataStructures;

/// <summary>A triangular area of the world that stands on a level base.</summary>
public interface IPyramid
{
    Vector2 BottomLeftVertex { get; }

    Vector2 BottomRightVertex { get; }

    Vector2 TopCenterVertex { get; }

    float Width { get; }

    float Height { get; }

    /// <summary>The y of the slope above an x; below the base for an x outside.</summary>
    float FindMaxY(float globalXPosition);

    /// <summary>From where to where the area reaches at a height above its base.</summary>
    IRange<float> FindGlobalXRange(float localYPosition);
}
