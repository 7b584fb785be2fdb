using Ironwake.Tutorial.Highlighting;
using Ironwake.UI.Cameras.Helpers;
using Ironwake.UI.Cameras.Targets;
using Ironwake.Utils.PlatformAbstractions;

namespace Ironwake.UI.Cameras;

/// <summary>The battle's camera and all that steers it.</summary>
public sealed class CameraComponents(
    ICamera mainCamera, CameraAdjuster cameraAdjuster, ICameraFocuser cameraFocuser,
    CruiserDeathCameraFocuser cruiserDeathCameraFocuser, CameraCalculatorSettings settings, CameraCalculator calculator,
    CameraTargets targets, CompositeCameraTargetProvider targetProvider, StaticCameraTargetProvider defaultTargetProvider)
{
    private float? _maxOrthographicSizeOverride;

    /// <summary>The one wrapper of the camera that all code shares; only it announces movements.</summary>
    public ICamera MainCamera { get; } = mainCamera;

    public CameraAdjuster CameraAdjuster { get; } = cameraAdjuster;

    public ICameraFocuser CameraFocuser { get; } = cameraFocuser;

    public CruiserDeathCameraFocuser CruiserDeathCameraFocuser { get; } = cruiserDeathCameraFocuser;

    public CameraCalculatorSettings Settings { get; } = settings;

    /// <summary>For the tutorial to point at, if the scene has such buttons.</summary>
    public IHighlightable? NavigationButtonsPanel { get; init; }

    public IHighlightable? CaptainsNavigationButtonsPanel { get; init; }

    /// <summary>Follows a window of another shape. A named view is framed anew; the player's own stays, within the new limits.</summary>
    public void UpdateCamera()
    {
        CameraTarget? shown = targetProvider.Target;
        int view = Array.IndexOf(targets.FittedTargets, shown);
        Settings.Reset(MainCamera.Aspect);
        if (_maxOrthographicSizeOverride is { } max)
            Settings.SetMaxOrthographicSize(max, MainCamera.Aspect);
        targets.RefreshTargets(calculator, Settings, MainCamera);
        if (shown is not null)
            defaultTargetProvider.SetTarget(view >= 0 ? targets.FittedTargets[view] : calculator.FindValidTarget(shown));
    }

    /// <summary>Lets the camera see more or less than usual, but never less than both cruisers need.</summary>
    public void ApplyMaxOrthographicSizeOverride(float newMax)
    {
        _maxOrthographicSizeOverride = newMax;
        Settings.SetMaxOrthographicSize(newMax, MainCamera.Aspect);
        targets.RefreshOverviewTarget(calculator, Settings, MainCamera);
    }
}
