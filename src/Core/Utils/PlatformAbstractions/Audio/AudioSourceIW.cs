using System.Numerics;
using Ironwake.Engine;
using Ironwake.Engine.Assets;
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
        if (_audioClip is { Handle.IsValid: true })
            _audioClip.Handle?.Release();
        _audioClip = null;
    }
}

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

/// <summary>A clip together with the load that it came from, so that it can be released.</summary>
public sealed class AudioClipWrapper(SoundClip audioClip, AssetHandle<SoundClip>? handle = null)
{
    public SoundClip AudioClip { get; } = audioClip;

    /// <summary>None for a clip that belongs to a template.</summary>
    public AssetHandle<SoundClip>? Handle { get; } = handle;

    /// <summary>In seconds.</summary>
    public float Length => AudioClip.Length;
}

/// <summary>Pauses and resumes all sound. Every source keeps its place in its clip.</summary>
public sealed class AudioListenerIW
{
    public void Pause() => GameHost.Current.Sound.IsPaused = true;

    public void Resume() => GameHost.Current.Sound.IsPaused = false;
}
