using System.Numerics;

namespace Ironwake.Engine.Drawing;

/// <summary>
/// A view of the world, which fills the screen. It looks at its object's position; turning the object tilts the picture,
/// as a shaking screen does. Screen positions are pixels from the lower left.
/// </summary>
public sealed class Camera : SceneComponent
{
    /// <summary>Half the height of the view, in metres.</summary>
    public float OrthographicSize { get; set; } = 5;

    /// <summary>Kept for those who set it; a flat view has no use for it.</summary>
    public float FieldOfView { get; set; } = 60;

    /// <summary>Width and height of the view in metres.</summary>
    public Vector2 ViewSize => new Vector2(GameHost.Current.Screen.Aspect, 1) * (2 * OrthographicSize);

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
        * Matrix3x2.CreateTranslation(GameHost.Current.Screen.Size / 2);

    private float PixelsPerMetre => OrthographicSize == 0 ? 0 : GameHost.Current.Screen.Size.Y / (2 * OrthographicSize);

    private float Tilt => float.DegreesToRadians(Transform.Rotation.Angle);

    public Vector2 WorldToScreen(Vector2 world) => Vector2.Transform(world, WorldToScreenMatrix);

    /// <summary>The point in the world below a screen position. A view without height shows one point only.</summary>
    public Vector2 ScreenToWorld(Vector2 screen)
    {
        Vector2 centre = Transform.Position2D;
        float scale = PixelsPerMetre;
        return scale == 0
            ? centre
            : centre + Vector2.Transform((screen - GameHost.Current.Screen.Size / 2) / scale, Matrix3x2.CreateRotation(Tilt));
    }

    /// <summary>Where a point stands in the view: (0, 0) is its lower left corner, (1, 1) the upper right one.</summary>
    public Vector2 WorldToViewport(Vector2 world) => WorldToScreen(world) / GameHost.Current.Screen.Size;

    internal override void JoinSystem(GameHost host) => host.Drawing.MainCamera = this;

    internal override void LeaveSystem(GameHost host)
    {
        if (host.Drawing.MainCamera == this)
            host.Drawing.MainCamera = null;
    }
}
