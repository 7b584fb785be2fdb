using Ironwake.Cruisers;
using Ironwake.Data.Settings;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.UI.BattleScene;
using Ironwake.UI.Cameras.Helpers;
using Ironwake.UI.Cameras.Targets;
using Ironwake.UI.Sound.Players;
using Ironwake.Utils.BattleScene;
using Ironwake.Utils.PlatformAbstractions;
using Ironwake.Utils.PlatformAbstractions.Time;

namespace Ironwake.UI.Cameras;

/// <summary>
/// Builds all that moves the battle's camera. A <see cref="TogglableUpdater"/> on the same object drives the zoom and
/// the scrolling at the screen's edge.
/// </summary>
public sealed partial class CameraInitialiser : SceneComponent
{
    public required Camera MainCamera { get; init; }

    /// <summary>On the battle view.</summary>
    public required TogglableDragTracker DragTracker { get; init; }

    public NavigationButtonsPanel? NavigationButtonsPanel { get; init; }

    public CaptainsNavigationButtonsPanel? CaptainsNavigationButtonsPanel { get; init; }

    public float OverviewPositionEqualityMarginInM { get; init; } = 2;

    public float OverviewOrthographicSizeEqualityMargin { get; init; } = 2;

    public int EdgeRegionWidthInPixels { get; init; } = 5;

    /// <summary>In seconds, for all but the end of a cruiser.</summary>
    public float NormalCameraSmoothTime { get; init; } = 0.15f;

    public float SlowCameraSmoothTime { get; init; } = 0.5f;

    /// <param name="switchableUpdater">Moves the camera, which therefore stands still until the battle is set up, whatever the player does.</param>
    public CameraComponents Initialise(
        SettingsManager settingsManager, ICruiser playerCruiser, ICruiser aiCruiser,
        NavigationPermitters navigationPermitters, ISwitchableUpdater switchableUpdater,
        SingleSoundPlayer? uiSoundPlayer = null)
    {
        DragTracker.Initialise(navigationPermitters.SwipeFilter);
        TogglableUpdater inputUpdater = SceneObject.GetRequiredComponent<TogglableUpdater>();
        inputUpdater.Initialise(navigationPermitters.ScrollWheelAndPinchZoomFilter, switchableUpdater);

        CameraIW camera = new(MainCamera);
        CameraCalculatorSettings settings = new(settingsManager, camera.Aspect);
        CameraCalculator calculator = new(camera, settings);
        (ICruiser left, ICruiser right) = playerCruiser.IsOnTheLeft() ? (playerCruiser, aiCruiser) : (aiCruiser, playerCruiser);
        CameraTargets targets = new(calculator, settings, left, right, camera);

        StaticCameraTargetProvider trumpProvider = new(CameraTargetPriorities.Trump);
        StaticCameraTargetProvider defaultProvider = new(CameraTargetPriorities.Default);
        defaultProvider.SetTarget(playerCruiser == left ? targets.PlayerCruiserTarget : targets.EnemyCruiserTarget);
        List<UserInputCameraTargetProvider> inputProviders =
            CreateInputProviders(settingsManager, camera, settings, calculator, inputUpdater, navigationPermitters);
        CompositeCameraTargetProvider targetProvider = new(defaultProvider, [trumpProvider, .. inputProviders]);

        CameraTransitionSpeedManager speedManager = new(NormalCameraSmoothTime, SlowCameraSmoothTime);
        SmoothCameraAdjuster adjuster = new(
            targetProvider,
            new SmoothZoomAdjuster(camera, TimeIW.Instance, speedManager),
            new SmoothPositionAdjuster(camera, TimeIW.Instance, speedManager));
        switchableUpdater.Updated += (_, _) => adjuster.AdjustCamera();

        CameraTargetTracker overviewTracker = new(
            camera, () => targets.OverviewTarget,
            new CameraTargetEqualityCalculator(OverviewPositionEqualityMarginInM, OverviewOrthographicSizeEqualityMargin));
        CameraFocuser coreFocuser = new(targets, trumpProvider, defaultProvider, speedManager);
        IndirectCameraFocuser focuser = new(coreFocuser, camera, overviewTracker);
        inputProviders.ForEach(provider => provider.UserInputStarted += (_, _) => focuser.ForgetPendingView());
        NavigationButtonsPanel?.Initialise(navigationPermitters.NavigationButtonsFilter, focuser, uiSoundPlayer);
        CaptainsNavigationButtonsPanel?.Initialise(navigationPermitters.NavigationButtonsFilter, focuser, uiSoundPlayer);
        return new CameraComponents(
            camera, adjuster, focuser, new CruiserDeathCameraFocuser(focuser), settings, calculator, targets, defaultProvider)
        {
            NavigationButtonsPanel = NavigationButtonsPanel,
            CaptainsNavigationButtonsPanel = CaptainsNavigationButtonsPanel,
        };
    }
}
