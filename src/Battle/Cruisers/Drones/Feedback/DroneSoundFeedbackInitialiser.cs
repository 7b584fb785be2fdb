using Ironwake.Engine;
using Ironwake.Engine.Sound;
using Ironwake.UI.Sound.AudioSources;
using Ironwake.Utils.Factories;
using Ironwake.Utils.PlatformAbstractions.Audio;
using Ironwake.Utils.Properties;

namespace Ironwake.Cruisers.Drones.Feedback;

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
