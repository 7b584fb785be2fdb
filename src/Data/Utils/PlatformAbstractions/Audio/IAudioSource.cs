using System.Numerics;

namespace Ironwake.Utils.PlatformAbstractions.Audio;

/// <summary>Plays one clip at a time.</summary>
public interface IAudioSource
{
    bool IsPlaying { get; }

    /// <summary>What to play; nothing is silence.</summary>
    AudioClipWrapper? AudioClip { set; }

    /// <summary>From 0 to 1.</summary>
    float Volume { get; set; }

    Vector2 Position { get; set; }

    /// <summary>The own switch of the object that carries the source.</summary>
    bool IsActive { get; set; }

    /// <summary>Plays the clip from its start.</summary>
    /// <param name="isSpatial">Whether place and distance count.</param>
    void Play(bool isSpatial, bool loop);

    void Stop();

    /// <summary>Lets go of the clip, so that its memory can be used again. Stop the source first.</summary>
    void FreeAudioClip();
}
