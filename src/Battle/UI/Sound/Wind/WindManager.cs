using Ironwake.Data.Settings;
using Ironwake.Utils;
using Ironwake.Utils.PlatformAbstractions;
using Ironwake.Utils.PlatformAbstractions.Audio;

namespace Ironwake.UI.Sound.Wind;

/// <summary>Lets the wind howl the more, the farther the camera is from the battle.</summary>
public sealed class WindManager : IManagedDisposable
{
    private readonly IAudioSource _audioSource;
    private readonly ICamera _camera;
    private readonly VolumeCalculator _volumeCalculator;
    private readonly SettingsManager _settingsManager;

    public WindManager(
        IAudioSource audioSource, ICamera camera, VolumeCalculator volumeCalculator, SettingsManager settingsManager)
    {
        _audioSource = audioSource;
        _camera = camera;
        _volumeCalculator = volumeCalculator;
        _settingsManager = settingsManager;
        _camera.OrthographicSizeChanged += SetVolume;
        _settingsManager.SettingsSaved += SetVolume;
        SetVolume(this, EventArgs.Empty);
    }

    public void Play() => _audioSource.Play(isSpatial: false, loop: true);

    public void Stop() => _audioSource.Stop();

    public void DisposeManagedState()
    {
        _camera.OrthographicSizeChanged -= SetVolume;
        _settingsManager.SettingsSaved -= SetVolume;
    }

    private void SetVolume(object? sender, EventArgs e) =>
        _audioSource.Volume = _volumeCalculator.FindVolume(_camera.OrthographicSize);
}
