/*
 * Plays a sound at the cruiser when its unit monitor reports a completed unit, with one audio
 * source for ships and one for aircraft. The initialiser finds these sources in the hull's scene
 * object and builds the signal, but only for the faction of this device. Clean-up is split:
 * whoever asked for the signal disposes it, while the initialiser disposes the audio sources when
 * it goes.
 */
using Ironwake.Buildables;
using Ironwake.Buildables.Units;
using Ironwake.Engine;
using Ironwake.Engine.Sound;
using Ironwake.UI.Sound;
using Ironwake.Utils;
using Ironwake.Utils.Factories;
using Ironwake.Utils.PlatformAbstractions.Audio;

namespace Ironwake.Cruisers.Construction;

/// <summary>Sounds from the cruiser when one of its units is ready.</summary>
public sealed class UnitReadySignal : IManagedDisposable
{
    private readonly ICruiserUnitMonitor _unitMonitor;
    private readonly IAudioSource _navalAudioSource;
    private readonly IAudioSource _aircraftAudioSource;

    public UnitReadySignal(ICruiserUnitMonitor unitMonitor, IAudioSource navalAudioSource, IAudioSource aircraftAudioSource)
    {
        _unitMonitor = unitMonitor;
        _navalAudioSource = navalAudioSource;
        _aircraftAudioSource = aircraftAudioSource;
        _unitMonitor.UnitCompleted += OnUnitCompleted;
    }

    public void DisposeManagedState() => _unitMonitor.UnitCompleted -= OnUnitCompleted;

    private void OnUnitCompleted(object? sender, UnitCompletedEventArgs e) =>
        FindAudioSource(e.CompletedUnit.TargetType).Play(isSpatial: true, loop: false);

    /// <summary>
    /// A completed unit of another target type throws from within the UnitCompleted event, so a new
    /// kind of unit needs its own case here.
    /// </summary>
    private IAudioSource FindAudioSource(TargetType unitType) => unitType switch
    {
        TargetType.Ships => _navalAudioSource,
        TargetType.Aircraft => _aircraftAudioSource,
        _ => throw new ArgumentException($"Unsupported target type: {unitType}"),
    };
}

/// <summary>The part of a hull from which new units are announced.</summary>
public sealed class UnitReadySignalInitialiser : SceneComponent
{
    /// <summary>
    /// Filled only when a real signal is created; for the other faction it stays empty and OnGone
    /// has nothing to dispose.
    /// </summary>
    private readonly List<EffectVolumeAudioSource> _audioSources = [];

    public IManagedDisposable CreateSignal(ICruiser parentCruiser)
    {
        // The other side gets a dummy, so the caller can dispose the result without asking which
        // kind it is.
        if (parentCruiser.Faction != FactoryProvider.Role.OwnFaction)
            return new DummyManagedDisposable();

        return new UnitReadySignal(
            parentCruiser.UnitMonitor, CreateAudioSource("NavalAudioSource"), CreateAudioSource("AircraftAudioSource"));
    }

    protected override void OnGone() => _audioSources.ForEach(source => source.DisposeManagedState());

    private EffectVolumeAudioSource CreateAudioSource(string name)
    {
        // The name must be that of a child of this object that carries a SoundSource, so renaming
        // the child in the scene means changing the name here.
        SoundSource soundSource = SceneObject.GetChild(name).GetRequiredComponent<SoundSource>();
        EffectVolumeAudioSource audioSource = new(new AudioSourceIW(soundSource), FactoryProvider.SettingsManager);
        _audioSources.Add(audioSource);
        return audioSource;
    }
}
