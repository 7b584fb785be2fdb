using System.Numerics;

namespace Ironwake.Utils.PlatformAbstractions.Audio;

/// <summary>Remembers what it is told and never plays.</summary>
public sealed class SilentAudioSource : IAudioSource
{
    public bool IsPlaying => false;

    public AudioClipWrapper? AudioClip { set { } }

    public float Volume { get; set; }

    public Vector2 Position { get; set; }

    public bool IsActive { get; set; }

    public void Play(bool isSpatial, bool loop) { }

    public void Stop() { }

    public void FreeAudioClip() { }
}
