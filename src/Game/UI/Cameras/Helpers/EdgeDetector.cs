using Ironwake.Utils.PlatformAbstractions;

namespace Ironwake.UI.Cameras.Helpers;

/// <summary>Tells when the pointer is at the left or right edge of the screen, but not when it has left the window.</summary>
public class EdgeDetector(IInput input, ICamera camera, int edgeRegionWidthInPixels)
{
    public virtual bool IsCursorAtLeftEdge() =>
        input.MousePosition.X is >= 0 and var x && x < edgeRegionWidthInPixels;

    public virtual bool IsCursorAtRightEdge() =>
        input.MousePosition.X is var x && x > camera.PixelWidth - edgeRegionWidthInPixels && x <= camera.PixelWidth;
}
