using Ironwake.Data.Settings;
using Ironwake.Engine;
using Ironwake.Engine.Sound;
using Ironwake.Utils;
using Ironwake.Utils.DataStructures;
using Ironwake.Utils.PlatformAbstractions;
using Ironwake.Utils.PlatformAbstractions.Audio;

namespace Ironwake.UI.Sound;

/// <summary>Has the source that carries the sound of the wind.</summary>
public sealed class WindInitialiser : SceneComponent
{
    public required SoundSource AudioSource { get; init; }

    public WindManager Initialise(ICamera camera, IRange<float> validOrthographicSizes, SettingsManager settingsManager) =>
        new(new AudioSourceIW(AudioSource), camera, new VolumeCalculator(validOrthographicSizes, settingsManager), settingsManager);
}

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

/// <summary>The wind is silent at the closest zoom and has the full volume of the surroundings at the widest.</summary>
public sealed class VolumeCalculator(IRange<float> validOrthographicSizes, SettingsManager settingsManager)
{
    public float FindVolume(float orthographicSize) =>
        FindProportion(orthographicSize, validOrthographicSizes) * settingsManager.EffectiveAmbientVolume * settingsManager.EffectiveMasterVolume;

    /// <summary>From 0 at the range's lower end to 1 at its upper.</summary>
    public static float FindProportion(float value, IRange<float> range) =>
        (Math.Clamp(value, range.Min, range.Max) - range.Min) / (range.Max - range.Min);
}
