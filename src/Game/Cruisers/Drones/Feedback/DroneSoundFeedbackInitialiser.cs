using Ironwake.Engine;
using Ironwake.Engine.Sound;
using Ironwake.Utils.PlatformAbstractions.Audio;
using Ironwake.Utils.Properties;

namespace Ironwake.Cruisers.Drones.Feedback;

/// <summary>The part of a hull from which its drones sound.</summary>
public sealed class DroneSoundFeedbackInitialiser : SceneComponent
{
    public DroneSoundFeedback Initialise(IBroadcastingProperty<bool> parentCruiserHasActiveDrones)
    {
        SoundSource soundSource = SceneObject.GetComponentInChildren<SoundSource>(includeInactive: true)
            ?? throw new InvalidOperationException($"{SceneObject.Path} has no sound source for its drones.");
        return new DroneSoundFeedback(parentCruiserHasActiveDrones, new AudioSourceIW(soundSource));
    }
}
