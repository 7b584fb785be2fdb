/*
 * Moves the camera's size one spring step per call towards the target size, and snaps to it within
 * the margin.
 */
using System.Numerics;
using Ironwake.Utils.PlatformAbstractions;
using Ironwake.Utils.PlatformAbstractions.Time;

namespace Ironwake.UI.Cameras.Adjusters;

/// <summary>Eases the camera's size.</summary>
public sealed class SmoothZoomAdjuster(ICamera camera, ITime time, CameraTransitionSpeedManager smoothTimeProvider)
{
    public const float ORTHOGRAPHIC_SIZE_EQUALITY_MARGIN = 0.1f;

    private Spring _spring;

    /// <returns>Whether the camera had arrived before the call.</returns>
    public bool AdjustZoom(float targetOrthographicSize)
    {
        float size = camera.OrthographicSize;
        // With a target of 5, a size of 5.05 snaps to 5 and returns true, while 5.2 takes a spring
        // step and returns false.
        bool isThere = MathF.Abs(size - targetOrthographicSize) < ORTHOGRAPHIC_SIZE_EQUALITY_MARGIN;
        // The spring works on vectors, so the size travels in X, with Y and Z at zero.
        camera.OrthographicSize = isThere
            ? targetOrthographicSize
            : _spring.Step(
                new Vector3(size, 0, 0), new Vector3(targetOrthographicSize, 0, 0), smoothTimeProvider.SmoothTime,
                time.UnscaledDeltaTime).X;
        return isThere;
    }
}
