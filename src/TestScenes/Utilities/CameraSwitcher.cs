/*
 * Disables the camera set before, then enables the new one. In this order, setting the same camera
 * again leaves it enabled; setting null leaves the last one disabled.
 */
using Ironwake.Engine.Drawing;

namespace Ironwake.Scenes.Test.Utilities;

/// <summary>Keeps one of several cameras enabled.</summary>
internal sealed class CameraSwitcher
{
    private Camera? _activeCamera;

    public Camera? ActiveCamera
    {
        set
        {
            _activeCamera?.IsEnabled = false;
            _activeCamera = value;
            _activeCamera?.IsEnabled = true;
        }
    }
}
