using System.Numerics;
using Ironwake.UI.Cameras.Targets;

namespace Ironwake.UI.Cameras.Helpers;

/// <summary>Finds where a zoom leads. Changes of size are never negative.</summary>
public interface IDirectionalZoom
{
    CameraTarget ZoomOut(float orthographicSizeDelta);

    /// <param name="screenPoint">What is shown there stays there, as far as the sea reaches.</param>
    CameraTarget ZoomIn(float orthographicSizeDelta, Vector3 screenPoint);
}
