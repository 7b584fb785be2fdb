/*
 * Builds the signal that announces a cruiser's finished units, using two named child objects as
 * sound sources. Only a cruiser of this device's own faction gets a real signal; another gets a
 * dummy that can be disposed in the same way.
 */
using Ironwake.Engine;
using Ironwake.Engine.Sound;
using Ironwake.UI.Sound.AudioSources;
using Ironwake.Utils;
using Ironwake.Utils.Factories;
using Ironwake.Utils.PlatformAbstractions.Audio;

namespace Ironwake.Cruisers.Construction;

/// <summary>The part of a hull from which new units are announced.</summary>
public sealed class UnitReadySignalInitialiser : SceneComponent
{
    private readonly List<EffectVolumeAudioSource> _audioSources = [];

    public IManagedDisposable CreateSignal(ICruiser parentCruiser)
    {
        if (parentCruiser.Faction != FactoryProvider.Role.OwnFaction)
            return new DummyManagedDisposable();

        return new UnitReadySignal(
            parentCruiser.UnitMonitor, CreateAudioSource("NavalAudioSource"), CreateAudioSource("AircraftAudioSource"));
    }

    /// <summary>
    /// The audio sources belong to this component and end with it. The signal's subscription to the
    /// unit monitor is separate and ends when the caller disposes the signal.
    /// </summary>
    protected override void OnGone() => _audioSources.ForEach(source => source.DisposeManagedState());

    private EffectVolumeAudioSource CreateAudioSource(string name)
    {
        SoundSource soundSource = SceneObject.GetChild(name).GetRequiredComponent<SoundSource>();
        EffectVolumeAudioSource audioSource = new(new AudioSourceIW(soundSource), FactoryProvider.SettingsManager);
        _audioSources.Add(audioSource);
        return audioSource;
    }
}
