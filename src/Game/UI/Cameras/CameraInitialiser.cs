/*
 * Wires up the battle's camera in one call to Initialise. Input and named views set targets on
 * providers, a composite provider offers the current one, and the smooth adjuster eases the camera
 * towards it at each update of the switchable updater. The camera wrapper, settings, targets and
 * speed manager are made once and shared, so that a change made through one part reaches the
 * others. The returned CameraComponents holds what the rest of the battle needs to steer the
 * camera or to follow a new window shape.
 */
using Ironwake.Cruisers;
using Ironwake.Data.Settings;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.UI.BattleScene;
using Ironwake.UI.Cameras.Helpers;
using Ironwake.UI.Cameras.Targets;
using Ironwake.UI.Sound.Players;
using Ironwake.Utils;
using Ironwake.Utils.BattleScene;
using Ironwake.Utils.PlatformAbstractions;
using Ironwake.Utils.PlatformAbstractions.Time;

namespace Ironwake.UI.Cameras;

/// <summary>
/// Builds all that moves the battle's camera. A <see cref="TogglableUpdater"/> on the same object drives the zoom and
/// the scrolling at the screen's edge.
/// </summary>
public sealed class CameraInitialiser : SceneComponent
{
    /// <summary>How far a swipe may go beyond the sea's end.</summary>
    public const float CAMERA_X_POSITION_BUFFER_IN_M = 2;

    public const float SWIPE_MULTIPLIER = 16;
    /// <summary>
    /// Goes to the edge scroll calculator, which is built just for devices that are not handheld.
    /// </summary>
    public const float EDGE_SCROLL_MULTIPLIER = 512;

    public required Camera MainCamera { get; init; }

    /// <summary>On the battle view.</summary>
    public required TogglableDragTracker DragTracker { get; init; }

    public NavigationButtonsPanel? NavigationButtonsPanel { get; init; }

    public CaptainsNavigationButtonsPanel? CaptainsNavigationButtonsPanel { get; init; }

    /// <summary>
    /// Twenty times the 0.1 at which the easers snap, so the overview can count as reached while
    /// the camera is still easing towards it.
    /// </summary>
    public float OverviewPositionEqualityMarginInM { get; init; } = 2;

    public float OverviewOrthographicSizeEqualityMargin { get; init; } = 2;

    public int EdgeRegionWidthInPixels { get; init; } = 5;

    /// <summary>In seconds, for all but the end of a cruiser.</summary>
    public float NormalCameraSmoothTime { get; init; } = 0.15f;

    /// <summary>
    /// With 0.5 the spring's stiffness is 2 / 0.5 = 4 a second, against about 13.3 for 0.15. A
    /// negative value makes the speed manager throw.
    /// </summary>
    public float SlowCameraSmoothTime { get; init; } = 0.5f;

    /// <param name="switchableUpdater">Moves the camera, which therefore stands still until the battle is set up, whatever the player does.</param>
    public CameraComponents Initialise(
        SettingsManager settingsManager, ICruiser playerCruiser, ICruiser aiCruiser,
        NavigationPermitters navigationPermitters, SwitchableUpdater switchableUpdater,
        SingleSoundPlayer? uiSoundPlayer = null)
    {
        // The same filter later makes the swipe provider let go, so tracker and provider follow
        // one rule.
        DragTracker.Initialise(navigationPermitters.SwipeFilter);
        TogglableUpdater inputUpdater = SceneObject.GetRequiredComponent<TogglableUpdater>();
        // Built on the switchable updater, and initialised before the input providers are given
        // it.
        inputUpdater.Initialise(navigationPermitters.ScrollWheelAndPinchZoomFilter, switchableUpdater);

        // The one wrapper for all that follows; movements made through another would not be
        // announced to those who listen to this one.
        CameraIW camera = new(MainCamera);
        CameraCalculatorSettings settings = new(settingsManager, camera.Aspect);
        CameraCalculator calculator = new(camera, settings);
        (ICruiser left, ICruiser right) = playerCruiser.IsOnTheLeft() ? (playerCruiser, aiCruiser) : (aiCruiser, playerCruiser);
        // Takes the cruisers by side, so its Player targets belong to the left cruiser even when
        // the player commands the right one.
        CameraTargets targets = new(calculator, settings, left, right, camera);

        StaticCameraTargetProvider trumpProvider = new(CameraTargetPriorities.Trump);
        StaticCameraTargetProvider defaultProvider = new(CameraTargetPriorities.Default);
        // Opens the battle on the player's own cruiser: if that is the right one, its view is the
        // Enemy target.
        defaultProvider.SetTarget(playerCruiser == left ? targets.PlayerCruiserTarget : targets.EnemyCruiserTarget);
        List<UserInputCameraTargetProvider> inputProviders =
            CreateInputProviders(settingsManager, camera, settings, calculator, inputUpdater, navigationPermitters);
        // Holds the same trump and default providers that the focuser sets below; with separate
        // ones, the adjuster would not see the focuser's targets.
        CompositeCameraTargetProvider targetProvider = new(defaultProvider, [trumpProvider, .. inputProviders]);

        // Shared by both easers and the focuser, so one switch of speed slows size and position
        // alike.
        CameraTransitionSpeedManager speedManager = new(NormalCameraSmoothTime, SlowCameraSmoothTime);
        SmoothCameraAdjuster adjuster = new(
            targetProvider,
            new SmoothZoomAdjuster(camera, TimeIW.Instance, speedManager),
            new SmoothPositionAdjuster(camera, TimeIW.Instance, speedManager));
        // Hooked to the switchable updater and not to the input updater, so that the zoom filter
        // has no say in the easing.
        switchableUpdater.Updated += (_, _) => adjuster.AdjustCamera();

        // The target is fetched through a lambda because CameraComponents refreshes the targets
        // when the view's limits change; a stored one would go stale.
        CameraTargetTracker overviewTracker = new(
            camera, () => targets.OverviewTarget,
            new CameraTargetEqualityCalculator(OverviewPositionEqualityMarginInM, OverviewOrthographicSizeEqualityMargin));
        CameraFocuser coreFocuser = new(targets, trumpProvider, defaultProvider, speedManager);
        IndirectCameraFocuser focuser = new(coreFocuser, camera, overviewTracker);
        // Once the player takes over, a view still pending is dropped, so that it does not work
        // against the input.
        inputProviders.ForEach(provider => provider.UserInputStarted += (_, _) => focuser.ForgetPendingView());
        // The panels are optional. They get the indirect focuser, as the death focuser does, so
        // their requests do not bypass its pending view.
        NavigationButtonsPanel?.Initialise(navigationPermitters.NavigationButtonsFilter, focuser, uiSoundPlayer);
        CaptainsNavigationButtonsPanel?.Initialise(navigationPermitters.NavigationButtonsFilter, focuser, uiSoundPlayer);
        return new CameraComponents(
            camera, adjuster, focuser, new CruiserDeathCameraFocuser(focuser), settings, calculator, targets, targetProvider, defaultProvider)
        {
            NavigationButtonsPanel = NavigationButtonsPanel,
            CaptainsNavigationButtonsPanel = CaptainsNavigationButtonsPanel,
        };
    }

    private List<UserInputCameraTargetProvider> CreateInputProviders(
        SettingsManager settingsManager, ICamera camera, CameraCalculatorSettings settings, CameraCalculator calculator,
        IUpdater updater, NavigationPermitters permitters)
    {
        bool isHandheld = SystemInfoIW.Instance.IsHandheld;
        ITime time = TimeIW.Instance;
        LevelToMultiplierConverter levelConverter = new();
        DirectionalZoom directionalZoom = new(camera, calculator, settings);
        // The zoom scale depends on the device and holds for the swipe too, which gets this same
        // calculator.
        ZoomCalculator zoomCalculator = new(
            camera, time, settings, isHandheld ? ZoomScale.SWIPE : ZoomScale.SCROLL_WHEEL, settingsManager,
            levelConverter);

        List<UserInputCameraTargetProvider> providers = [];
        if (isHandheld)
        {
            PinchTracker pinchTracker = new(InputIW.Instance, updater);
            providers.Add(new PinchZoomCameraTargetProvider(zoomCalculator, directionalZoom, pinchTracker));
        }
        else
        {
            providers.Add(new ScrollWheelCameraTargetProvider(InputIW.Instance, updater, zoomCalculator, directionalZoom));
            EdgeScrollCalculator edgeScrollCalculator = new(
                camera, time, settings, settingsManager, levelConverter, EDGE_SCROLL_MULTIPLIER);
            EdgeDetector edgeDetector = new(InputIW.Instance, camera, EdgeRegionWidthInPixels);
            providers.Add(new EdgeScrollingCameraTargetProvider(
                updater, edgeScrollCalculator, camera, calculator, edgeDetector));
        }

        // Covers pinch, wheel and edge scrolling; the swipe is made afterwards and obeys its own
        // filter.
        providers.ForEach(provider => provider.LetGoWhenForbiddenBy(permitters.ScrollWheelAndPinchZoomFilter));

        ScrollCalculator scrollCalculator = new(
            camera, time, settings, settingsManager, levelConverter, SWIPE_MULTIPLIER);
        IScrollRecogniser scrollRecogniser = isHandheld ? new ScrollRecogniser() : new StaticScrollRecogniser(true);
        SwipeCameraTargetProvider swipe = new(
            DragTracker, zoomCalculator, scrollCalculator, camera, calculator, directionalZoom, scrollRecogniser,
            new BufferClamper(CAMERA_X_POSITION_BUFFER_IN_M));
        swipe.LetGoWhenForbiddenBy(permitters.SwipeFilter);
        return [.. providers, swipe];
    }
}
