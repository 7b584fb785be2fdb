using System.Numerics;

namespace Ironwake.Utils.PlatformAbstractions;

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
