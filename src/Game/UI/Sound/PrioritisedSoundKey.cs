namespace Ironwake.UI.Sound;

/// <summary>An announcement. Two are the same only if they are the same object.</summary>
public sealed class PrioritisedSoundKey(SoundKey key, SoundPriority priority)
{
    public SoundKey Key { get; } = key;

    public SoundPriority Priority { get; } = priority;
}
