/*
 * Wraps an engine sound source whose scene object may vanish while the wrapper is still in use.
 * Each member checks IsAlive before touching the source: reads then give zero or false, and writes
 * do nothing. The clip is remembered separately, so FreeAudioClip works without the source.
 */
using System.Numerics;
using Ironwake.Engine;
using Ironwake.Engine.Sound;

namespace Ironwake.Utils.PlatformAbstractions.Audio;

/// <summary>A sound source of the scene. Once that is gone, it is silent but still frees its clip.</summary>
public sealed class AudioSourceIW(SoundSource audioSource) : IAudioSource
{
    private const float MAX_BLEND = 1;
    private const float MIN_BLEND = 0;

    private AudioClipWrapper? _audioClip;

    public bool IsAlive => audioSource.Exists();

    public bool IsPlaying => IsAlive && audioSource.IsPlaying;

    public AudioClipWrapper? AudioClip
    {
        set
        {
            // Stored even when the source is gone, so that the clip can still be freed. The former
            // clip isn't released here; call FreeAudioClip before replacing it.
            _audioClip = value;
            if (IsAlive)
                audioSource.Clip = value?.AudioClip;
        }
    }

    public float Volume
    {
        get => IsAlive ? audioSource.Volume : 0;
        set
        {
            if (IsAlive)
                audioSource.Volume = value;
        }
    }

    public Vector2 Position
    {
        get => IsAlive ? audioSource.Transform.Position2D : Vector2.Zero;
        set
        {
            if (IsAlive)
                audioSource.Transform.Position2D = value;
        }
    }

    public bool IsActive
    {
        get => IsAlive && audioSource.SceneObject.IsActive;
        set
        {
            if (IsAlive)
                audioSource.SceneObject.IsActive = value;
        }
    }

    public void Play(bool isSpatial, bool loop)
    {
        if (!IsAlive)
            return;

        audioSource.SpatialBlend = isSpatial ? MAX_BLEND : MIN_BLEND;
        audioSource.IsLooping = loop;
        audioSource.Play();
    }

    public void Stop()
    {
        if (IsAlive)
            audioSource.Stop();
    }

    public void FreeAudioClip()
    {
        // A clip without a handle, or with one no longer valid, is only forgotten. A second call
        // finds null and does nothing.
        if (_audioClip is { Handle.IsValid: true })
            _audioClip.Handle?.Release();
        _audioClip = null;
    }
}
