using Ironwake.Data;
using Ironwake.Data.Settings;
using Ironwake.Scenes.Test.Running;
using Ironwake.UI.Cameras;
using Ironwake.UI.Cameras.Helpers;
using Ironwake.UI.Cameras.Targets;
using Ironwake.Utils.PlatformAbstractions;
using Ironwake.Utils.PlatformAbstractions.Time;

namespace Ironwake.Scenes.Test;

/// <summary>Gives a scene the battle's camera, which begins close to the left cruiser's place and follows the wheel.</summary>
internal class NavigationTestGod : TestGodBase
{
    private const float NormalSmoothTime = 0.15f;
    private const float SlowSmoothTime = 0.5f;
    private const int ZoomSpeedLevel = 5;
    private const float WheelZoomScale = 1200;
    private const float StartX = -35;

    private CameraAdjuster? _cameraAdjuster;

    protected ICamera Camera { get; private set; } = null!;

    protected CameraCalculatorSettings CameraCalculatorSettings { get; private set; } = null!;

    protected override void Setup(Helper helper)
    {
        MainCamera.GetComponent<FreeView>()?.Remove();
        ICamera camera = Camera = new CameraIW(MainCamera);
        SettingsManager settingsManager = DataProvider.SettingsManager;
        settingsManager.ZoomSpeedLevel = ZoomSpeedLevel;
        CameraCalculatorSettings settings = CameraCalculatorSettings = new(settingsManager, camera.Aspect);
        CameraCalculator calculator = new(camera, settings);

        ScrollWheelCameraTargetProvider wheel = new(
            InputIW.Instance,
            UpdaterProvider.PerFrameUpdater,
            new ZoomCalculator(camera, TimeIW.Instance, settings, WheelZoomScale, settingsManager, new LevelToMultiplierConverter()),
            new DirectionalZoom(camera, calculator, settings));
        StaticCameraTargetProvider start = new(CameraTargetPriorities.Default);
        start.SetTarget(new CameraTarget(new Vector3(StartX, 0, camera.Position.Z), settings.ValidOrthographicSizes.Min));

        CameraTransitionSpeedManager speedManager = new(NormalSmoothTime, SlowSmoothTime);
        _cameraAdjuster = new SmoothCameraAdjuster(
            new CompositeCameraTargetProvider(start, [wheel]),
            new SmoothZoomAdjuster(camera, TimeIW.Instance, speedManager),
            new SmoothPositionAdjuster(camera, TimeIW.Instance, speedManager));
    }

    protected override void OnFrame() => _cameraAdjuster?.AdjustCamera();
}
