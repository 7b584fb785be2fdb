using System.Numerics;
using Ironwake.Engine;
using Ironwake.Utils.PlatformAbstractions;

namespace Ironwake.Tutorial.Highlighting;

/// <summary>An arrow that points at the highlight from the side where there is room. Its head is its pivot, and up.</summary>
public sealed class ArrowHighlighter : SceneComponent, ICoreHighlighter
{
    /// <summary>Nobody can miss what is larger than this from corner to corner.</summary>
    private const float HIGHLIGHTABLE_CUTOFF_SIZE_IN_PIXELS = 800;

    /// <summary>What lies above this share of the screen's height is pointed at from straight below.</summary>
    private const float UpperPart = 0.667f;

    private const float MiddleToleranceInPixels = 0.001f;

    private ICamera _camera = null!;

    private enum ArrowDirection
    {
        NorthWest,
        North,
        NorthEast,
        SouthEast,
        SouthWest,
    }

    public void Initialise(ICamera camera) => _camera = camera;

    public void Highlight(HighlightArgs args)
    {
        Vector2 toHead = FindHeadSide(FindDirection(args.CenterPosition)) * args.Size / 2;
        Transform.Position2D = args.CenterPosition + toHead;
        Transform.Rotation = new Rotation(float.RadiansToDegrees(MathF.Atan2(toHead.X, -toHead.Y)), IsMirrored: false);
        SceneObject.IsActive = args.Size.Length() <= HIGHLIGHTABLE_CUTOFF_SIZE_IN_PIXELS;
    }

    public void Unhighlight() => SceneObject.IsActive = false;

    private static Vector2 FindHeadSide(ArrowDirection direction) => direction switch
    {
        ArrowDirection.North => new Vector2(0, -1),
        ArrowDirection.NorthWest => new Vector2(1, -1),
        ArrowDirection.NorthEast => new Vector2(-1, -1),
        ArrowDirection.SouthEast => new Vector2(-1, 1),
        ArrowDirection.SouthWest => new Vector2(1, 1),
        _ => throw new ArgumentException($"What the blazes is this enum type?!?: {direction}"),
    };

    private ArrowDirection FindDirection(Vector2 centre)
    {
        Vector2 fromMiddle = centre - new Vector2(_camera.PixelWidth, _camera.PixelHeight) / 2;
        if (centre.Y > UpperPart * _camera.PixelHeight || MathF.Abs(fromMiddle.X) <= MiddleToleranceInPixels)
            return ArrowDirection.North;
        if (fromMiddle.X < 0)
            return fromMiddle.Y < 0 ? ArrowDirection.SouthWest : ArrowDirection.NorthWest;
        return fromMiddle.Y < 0 ? ArrowDirection.SouthEast : ArrowDirection.NorthEast;
    }
}
