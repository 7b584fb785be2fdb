/*
 * Builds the providers that turn the player's input into camera targets, chosen by the kind of
 * device. A handheld gets pinch and swipe; other devices get scroll wheel, screen edge and swipe.
 * The providers share the camera, settings and calculators, and each is tied to a permitter that
 * can make it let go.
 */
using Ironwake.Data.Settings;
using Ironwake.UI.Cameras.Helpers;
using Ironwake.UI.Cameras.Targets;
using Ironwake.Utils;
using Ironwake.Utils.BattleScene;
using Ironwake.Utils.PlatformAbstractions;
using Ironwake.Utils.PlatformAbstractions.Time;

namespace Ironwake.UI.Cameras;

/// <content>The player's ways to move the camera.</content>
public sealed partial class CameraInitialiser
{
    /// <summary>How far a swipe may go beyond the sea's end.</summary>
    public const float CAMERA_X_POSITION_BUFFER_IN_M = 2;

    /// <summary>
    /// Scales swipes alone; scrolling at the edge has its own multiplier, so either can be tuned
    /// without the other.
    /// </summary>
    public const float SWIPE_MULTIPLIER = 16;
    public const float EDGE_SCROLL_MULTIPLIER = 512;

    private List<UserInputCameraTargetProvider> CreateInputProviders(
        SettingsManager settingsManager, ICamera camera, CameraCalculatorSettings settings, CameraCalculator calculator,
        IUpdater updater, NavigationPermitters permitters)
    {
        bool isHandheld = SystemInfoIW.Instance.IsHandheld;
        ITime time = TimeIW.Instance;
        LevelToMultiplierConverter levelConverter = new();
        // This and the zoom calculator serve the swipe as well as the pinch or wheel, so a change
        // to either is felt in both.
        DirectionalZoom directionalZoom = new(camera, calculator, settings);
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
            // The edge region is a count of pixels, so it covers a smaller share of a window with
            // more pixels.
            EdgeDetector edgeDetector = new(InputIW.Instance, camera, EdgeRegionWidthInPixels);
            providers.Add(new EdgeScrollingCameraTargetProvider(
                updater, edgeScrollCalculator, camera, calculator, edgeDetector));
        }

        // Done before the swipe joins the list, because zoom and edge scrolling obey one filter
        // and the swipe another.
        providers.ForEach(provider => provider.LetGoWhenForbiddenBy(permitters.ScrollWheelAndPinchZoomFilter));

        ScrollCalculator scrollCalculator = new(
            camera, time, settings, settingsManager, levelConverter, SWIPE_MULTIPLIER);
        IScrollRecogniser scrollRecogniser = isHandheld ? new ScrollRecogniser() : new StaticScrollRecogniser(true);
        SwipeCameraTargetProvider swipe = new(
            DragTracker, zoomCalculator, scrollCalculator, camera, calculator, directionalZoom, scrollRecogniser,
            new BufferClamper(CAMERA_X_POSITION_BUFFER_IN_M));
        swipe.LetGoWhenForbiddenBy(permitters.SwipeFilter);
        // The swipe comes last, after one provider on a handheld or two elsewhere.
        return [.. providers, swipe];
    }
}
