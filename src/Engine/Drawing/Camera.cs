using System.Numerics;

namespace Ironwake.Engine.Drawing;

/// <summary>
/// A view of the world. It looks at its object's position; turning the object tilts the picture, as a shaking
/// screen does. Screen positions are pixels from the lower left.
/// </summary>
public sealed class Camera : SceneComponent
{
    /// <summary>The tag by which <see cref="DrawingSystem.MainCamera"/> is found.</summary>
    public const string MainTag = "MainCamera";

    /// <summary>A layer mask that shows everything.</summary>
    public const int AllLayers = -1;

    private static readonly Rect WholeScreen = new(0, 0, 1, 1);

    /// <summary>Half the height of the view, in metres.</summary>
    public float OrthographicSize { get; set; } = 5;

    /// <summary>Kept for those who set it; a flat view has no use for it.</summary>
    public float FieldOfView { get; set; } = 60;

    /// <summary>The part of the screen that the camera fills, as shares of the screen.</summary>
    public Rect Viewport { get; set; } = WholeScreen;

    /// <summary>One bit for each object layer that the camera sees.</summary>
    public int LayerMask { get; set; } = AllLayers;

    /// <summary>Cameras of greater depth draw over those of smaller depth.</summary>
    public float Depth { get; set; }

    /// <summary>The part of the screen that the camera fills, in pixels.</summary>
    public Rect PixelRect
    {
        get
        {
            Vector2 screen = GameHost.Current.Screen.Size;
            return new Rect(Viewport.X * screen.X, Viewport.Y * screen.Y, Viewport.Width * screen.X, Viewport.Height * screen.Y);
        }
    }

    public Vector2 PixelSize => PixelRect.Size;

    /// <summary>Width divided by height.</summary>
    public float Aspect => PixelSize is { Y: > 0 } size ? size.X / size.Y : 1;

    /// <summary>Width and height of the view in metres.</summary>
    public Vector2 ViewSize => new Vector2(Aspect, 1) * (2 * OrthographicSize);

    /// <summary>The upright rectangle of the world that holds all that the camera can see.</summary>
    public Rect ViewBounds
    {
        get
        {
            Vector2 right = Vector2.Abs(Transform.Right);
            Vector2 size = ViewSize;
            Vector2 held = new(right.X * size.X + right.Y * size.Y, right.Y * size.X + right.X * size.Y);
            return Rect.FromCentre(Transform.Position2D, held);
        }
    }

    /// <summary>From metres in the world to pixels on the screen.</summary>
    public Matrix3x2 WorldToScreenMatrix =>
        Matrix3x2.CreateTranslation(-Transform.Position2D)
        * Matrix3x2.CreateRotation(-Tilt)
        * Matrix3x2.CreateScale(PixelsPerMetre)
        * Matrix3x2.CreateTranslation(PixelRect.Centre);

    private float PixelsPerMetre => OrthographicSize == 0 ? 0 : PixelRect.Height / (2 * OrthographicSize);

    private float Tilt => float.DegreesToRadians(Transform.Rotation.Angle);

    public Vector2 WorldToScreen(Vector2 world) => Vector2.Transform(world, WorldToScreenMatrix);

    /// <summary>The point in the world below a screen position. A view without height shows one point only.</summary>
    public Vector2 ScreenToWorld(Vector2 screen)
    {
        Vector2 centre = Transform.Position2D;
        float scale = PixelsPerMetre;
        return scale == 0
            ? centre
            : centre + Vector2.Transform((screen - PixelRect.Centre) / scale, Matrix3x2.CreateRotation(Tilt));
    }

    /// <summary>Where a point stands in the view: (0, 0) is its lower left corner, (1, 1) the upper right one.</summary>
    public Vector2 WorldToViewport(Vector2 world)
    {
        Rect pixels = PixelRect;
        return pixels is { Width: > 0, Height: > 0 } ? (WorldToScreen(world) - pixels.Min) / pixels.Size : Vector2.Zero;
    }

    public bool Sees(int layer) => (LayerMask & 1 << layer) != 0;

    internal override void JoinSystem(GameHost host) => host.Drawing.Add(this);

    internal override void LeaveSystem(GameHost host) => host.Drawing.Remove(this);
}
