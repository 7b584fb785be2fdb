using System.Numerics;
using Ironwake.Utils.PlatformAbstractions;

namespace Ironwake.UI.Cameras.Targets;

/// <summary>Says whether a camera shows a target well enough. One that is zoomed in further always does.</summary>
public sealed class CameraTargetEqualityCalculator(float positionEqualityMarginInM, float orthographicSizeEqualityMargin)
{
    public bool IsOnTarget(CameraTarget target, ICamera camera) =>
        camera.OrthographicSize - target.OrthographicSize < orthographicSizeEqualityMargin
        && Vector3.Distance(camera.Position, target.Position) < positionEqualityMarginInM;
}
