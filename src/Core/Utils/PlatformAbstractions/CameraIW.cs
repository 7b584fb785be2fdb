using System.Numerics;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;

namespace Ironwake.Utils.PlatformAbstractions;

/// <summary>A camera of the scene. Once that is gone, it shows and does nothing.</summary>
public sealed class CameraIW(Camera platformCamera) : ICamera
{
    public event EventHandler? OrthographicSizeChanged;

    public event EventHandler? PositionChanged;

    public bool IsAlive => platformCamera.Exists();

    public float OrthographicSize
    {
        get => IsAlive ? platformCamera.OrthographicSize : 0;
        set
        {
            if (!IsAlive)
                return;
            platformCamera.OrthographicSize = value;
            OrthographicSizeChanged?.Invoke(this, EventArgs.Empty);
        }
    }

    public float Aspect => IsAlive ? GameHost.Current.Screen.Aspect : 0;

    public float PixelWidth => IsAlive ? GameHost.Current.Screen.Size.X : 0;

    public float PixelHeight => IsAlive ? GameHost.Current.Screen.Size.Y : 0;

    public float FieldOfView
    {
        get => IsAlive ? platformCamera.FieldOfView : 0;
        set
        {
            if (IsAlive)
                platformCamera.FieldOfView = value;
        }
    }

    public Vector3 Position
    {
        get => IsAlive ? platformCamera.Transform.Position : Vector3.Zero;
        set
        {
            if (!IsAlive)
                return;
            platformCamera.Transform.Position = value;
            PositionChanged?.Invoke(this, EventArgs.Empty);
        }
    }

    public Vector2 GetSize() => IsAlive ? platformCamera.ViewSize : Vector2.Zero;

    public Vector3 WorldToViewportPoint(Vector3 worldPoint) =>
        IsAlive ? new Vector3(platformCamera.WorldToViewport(Flatten(worldPoint)), 0) : Vector3.Zero;

    public Vector3 WorldToScreenPoint(Vector3 worldPoint) =>
        IsAlive ? new Vector3(platformCamera.WorldToScreen(Flatten(worldPoint)), 0) : Vector3.Zero;

    public Vector3 ScreenToWorldPoint(Vector3 screenPoint) =>
        IsAlive ? new Vector3(platformCamera.ScreenToWorld(Flatten(screenPoint)), 0) : Vector3.Zero;

    private static Vector2 Flatten(Vector3 point) => new(point.X, point.Y);
}

/// <summary>A view of the world.</summary>
public interface ICamera
{
    /// <summary>Raised after every setting of <see cref="OrthographicSize"/>, also to the value that it had.</summary>
    event EventHandler? OrthographicSizeChanged;

    /// <summary>Raised after every setting of <see cref="Position"/>, also to the value that it had.</summary>
    event EventHandler? PositionChanged;

    /// <summary>Half the height of the view, in metres.</summary>
    float OrthographicSize { get; set; }

    /// <summary>Width divided by height.</summary>
    float Aspect { get; }

    float PixelWidth { get; }

    float PixelHeight { get; }

    float FieldOfView { get; set; }

    Vector3 Position { get; set; }

    /// <summary>Width and height of the view, in metres.</summary>
    Vector2 GetSize();

    /// <summary>From the world to the view, whose corners are (0, 0) and (1, 1).</summary>
    Vector3 WorldToViewportPoint(Vector3 worldPoint);

    /// <summary>From the world to screen pixels.</summary>
    Vector3 WorldToScreenPoint(Vector3 worldPoint);

    Vector3 ScreenToWorldPoint(Vector3 screenPoint);
}
