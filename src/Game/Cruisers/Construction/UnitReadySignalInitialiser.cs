using Ironwake.Engine;
using Ironwake.Engine.Sound;
using Ironwake.Utils.Factories;
using Ironwake.Utils;
using Ironwake.Utils.PlatformAbstractions.Audio;

namespace Ironwake.Cruisers.Construction;

/// <summary>The part of a hull from which new units are announced.</summary>
public sealed class UnitReadySignalInitialiser : SceneComponent
{
    public IManagedDisposable CreateSignal(ICruiser parentCruiser)
    {
        if (parentCruiser.Faction != FactoryProvider.Role.OwnFaction)
            return new DummyManagedDisposable();

        return new UnitReadySignal(
            parentCruiser.UnitMonitor, FindAudioSource("NavalAudioSource"), FindAudioSource("AircraftAudioSource"));
    }

    private AudioSourceIW FindAudioSource(string name) => new(SceneObject.GetChild(name).GetRequiredComponent<SoundSource>());
}
