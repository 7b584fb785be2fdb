/*
 * Moves the camera one spring step per call towards a position that may change between calls, and
 * snaps to it within the margin.
 */
using System.Numerics;
using Ironwake.Utils.PlatformAbstractions;
using Ironwake.Utils.PlatformAbstractions.Time;

namespace Ironwake.UI.Cameras.Adjusters;

/// <summary>Eases the camera's position.</summary>
public sealed class SmoothPositionAdjuster(ICamera camera, ITime time, CameraTransitionSpeedManager smoothTimeProvider)
{
    public const float POSITION_EQUALITY_MARGIN = 0.1f;

    /// <summary>
    /// Must stay mutable: in a readonly field, Step would change a copy and the speed would be
    /// lost.
    /// </summary>
    private Spring _spring;

    /// <returns>Whether the camera had arrived before the call.</returns>
    public bool AdjustPosition(Vector3 targetPosition)
    {
        Vector3 position = camera.Position;
        // Measured before the move, so a step that lands on the target still returns false.
        bool isThere = Vector3.Distance(position, targetPosition) < POSITION_EQUALITY_MARGIN;
        camera.Position = isThere
            ? targetPosition
            : _spring.Step(position, targetPosition, smoothTimeProvider.SmoothTime, time.UnscaledDeltaTime);
        return isThere;
    }
}
