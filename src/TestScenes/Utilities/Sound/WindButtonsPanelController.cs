/*
 * Passes the calls to start and stop on to a wind manager, which Initialise builds from the camera
 * and its valid zoom sizes. Until then both calls do nothing. When the component goes, the
 * manager's state is disposed of too.
 */
using Ironwake.Data;
using Ironwake.UI.Cameras.Helpers;
using Ironwake.UI.Sound;
using Ironwake.Utils.PlatformAbstractions;

namespace Ironwake.Scenes.Test.Utilities.Sound;

/// <summary>Starts and stops the wind, which grows as the camera zooms out.</summary>
internal sealed class WindButtonsPanelController : SceneComponent
{
    private WindManager? _windManager;

    public required WindInitialiser WindInitialiser { get; init; }

    public void Initialise(ICamera camera, CameraCalculatorSettings settings) =>
        _windManager = WindInitialiser.Initialise(camera, settings.ValidOrthographicSizes, DataProvider.SettingsManager);

    public void StartWind() => _windManager?.Play();

    public void StopWind() => _windManager?.Stop();

    protected override void OnGone() => _windManager?.DisposeManagedState();
}
