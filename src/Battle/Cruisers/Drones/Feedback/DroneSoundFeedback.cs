using Ironwake.Engine;
using Ironwake.Engine.Sound;
using Ironwake.UI.Sound;
using Ironwake.Utils;
using Ironwake.Utils.Factories;
using Ironwake.Utils.PlatformAbstractions.Audio;
using Ironwake.Utils.Properties;

namespace Ironwake.Cruisers.Drones.Feedback;

/// <summary>Sounds when a cruiser's drones set to work after a rest.</summary>
public sealed class DroneSoundFeedback : IManagedDisposable
{
    private readonly IBroadcastingProperty<bool> _parentCruiserHasActiveDrones;
    private readonly IAudioSource _audioSource;

    public DroneSoundFeedback(IBroadcastingProperty<bool> parentCruiserHasActiveDrones, IAudioSource audioSource)
    {
        _parentCruiserHasActiveDrones = parentCruiserHasActiveDrones;
        _audioSource = audioSource;
        _parentCruiserHasActiveDrones.ValueChanged += OnActiveDronesChanged;
    }

    public void DisposeManagedState() => _parentCruiserHasActiveDrones.ValueChanged -= OnActiveDronesChanged;

    private void OnActiveDronesChanged(object? sender, EventArgs e)
    {
        if (_parentCruiserHasActiveDrones.Value)
            _audioSource.Play(isSpatial: true, loop: false);
    }
}

/// <summary>The part of a hull from which its drones sound.</summary>
public sealed class DroneSoundFeedbackInitialiser : SceneComponent
{
    private EffectVolumeAudioSource? _audioSource;

    public DroneSoundFeedback Initialise(IBroadcastingProperty<bool> parentCruiserHasActiveDrones)
    {
        SoundSource soundSource = SceneObject.GetRequiredComponentInChildren<SoundSource>();
        _audioSource = new EffectVolumeAudioSource(
            new AudioSourceIW(soundSource), FactoryProvider.SettingsManager, VolumeChannel.Ambient);
        return new DroneSoundFeedback(parentCruiserHasActiveDrones, _audioSource);
    }

    protected override void OnGone() => _audioSource?.DisposeManagedState();
}
