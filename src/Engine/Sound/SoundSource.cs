using System.Numerics;

namespace Ironwake.Engine.Sound;

/// <summary>
/// Plays one clip at a time at its object's place. A source whose object is deactivated or destroyed stops.
/// </summary>
public sealed class SoundSource : SceneComponent
{
    // Full volume up to here; beyond, it falls like 1 / distance and is at a third from bow to bow.
    private const float NearDistance = 25;

    // A sound so far to the side comes from one speaker only, but for a rest.
    private const float PanDistance = 45;
    private const float WidestPan = 0.8f;

    private readonly Voice _voice = new();
    private float _volume = 1;
    private float _pitch = 1;
    private SoundClip? _clip;
    private SoundClip? _playing;
    private bool _isPaused;
    private int _run;

    // Where nobody listens, the mixer is spared the source, and the clip ends by the clock.
    private double _unheardEnd = double.PositiveInfinity;
    private double _pausedAt;

    /// <summary>What to play. It may be missing: that is silence. A change takes effect with the next start.</summary>
    public SoundClip? Clip
    {
        get => _clip;
        set
        {
            _clip = value;
            PrepareClip();
        }
    }

    /// <summary>From 0 to 1.</summary>
    public float Volume
    {
        get => _volume;
        set => _volume = float.IsFinite(value) ? Math.Clamp(value, 0, 1) : 0;
    }

    /// <summary>Speed and pitch together; 1 is as recorded.</summary>
    public float Pitch
    {
        get => _pitch;
        set => _pitch = float.IsFinite(value) ? Math.Clamp(value, 0.01f, 8) : 1;
    }

    public bool IsLooping { get; set; }

    /// <summary>1 lets place and distance count; 0 sounds the same from everywhere.</summary>
    public float SpatialBlend { get; set; }

    /// <summary>Plays on while all sound is paused: for the sounds of menus.</summary>
    public bool IgnoresPause { get; set; }

    /// <summary>
    /// True from <see cref="Play"/> until the clip has ended or was stopped, also while all sound is paused; false
    /// while this source itself is paused.
    /// </summary>
    public bool IsPlaying => IsSounding && !_isPaused && (IsLooping || Now < _unheardEnd);

    /// <summary>True while the source has a place in a clip, paused or not.</summary>
    internal bool IsSounding { get; private set; }

    /// <summary>True while the sound system looks after the source.</summary>
    internal bool IsFollowed { get; set; }

    private double Now => IgnoresPause ? GameHost.Current.Sound.Seconds : GameHost.Current.Sound.UnpausedSeconds;

    /// <summary>Plays the clip from its start. What is started in the same frame stays in step.</summary>
    public void Play()
    {
        _isPaused = false;
        if (!IsRunning || Clip is not { FrameCount: > 0 })
        {
            IsSounding = false;
            return;
        }

        _run++;
        IsSounding = true;
        SoundSystem sound = GameHost.Current.Sound;
        _unheardEnd = sound.Mixer.IsHeard ? double.PositiveInfinity : Now + Clip.Length / _pitch;
        if (!sound.Mixer.IsHeard)
            return;

        _playing = Clip;
        Clip.Prepare();
        sound.Follow(this);
    }

    public void Stop()
    {
        IsSounding = false;
        _isPaused = false;
    }

    /// <summary>Falls silent and keeps its place until <see cref="Resume"/>.</summary>
    public void Pause()
    {
        if (!_isPaused && IsSounding)
            _pausedAt = Now;
        _isPaused = true;
    }

    public void Resume()
    {
        if (_isPaused && IsSounding)
            _unheardEnd += Now - _pausedAt;
        _isPaused = false;
    }

    protected internal override void OnDisabled() => Stop();

    /// <summary>Hands the mixer this frame's wishes; false when there is nothing more to follow.</summary>
    internal bool Order(SoundMixer mixer, Vector2 ear, bool isAllPaused)
    {
        if (!IsSounding)
        {
            _voice.Wanted.Clip = null;
            return false;
        }

        ref VoiceOrder order = ref _voice.Wanted;
        order.Clip = _playing;
        order.Run = _run;
        order.IsHeld = _isPaused || (isAllPaused && !IgnoresPause);
        order.IsLooping = IsLooping;
        order.Pitch = _pitch;
        (order.Left, order.Right) = Gains(ear);
        mixer.Add(_voice);
        return true;
    }

    /// <summary>Notices that the mixer has come to the clip's end.</summary>
    internal void NoticeEnd()
    {
        if (_voice.EndedRun == _run)
            IsSounding = false;
    }

    private void PrepareClip()
    {
        if (GameHost.Current.Sound.Mixer.IsHeard)
            _clip?.Prepare();
    }

    private (float Left, float Right) Gains(Vector2 ear)
    {
        if (SpatialBlend <= 0)
            return (_volume, _volume);

        Vector2 away = Transform.Position2D - ear;
        float volume = _volume * NearDistance / MathF.Max(NearDistance, away.Length());
        float pan = Math.Clamp(away.X / PanDistance, -1, 1) * WidestPan;
        float left = volume * MathF.Min(1, 1 - pan);
        float right = volume * MathF.Min(1, 1 + pan);
        return (float.Lerp(_volume, left, SpatialBlend), float.Lerp(_volume, right, SpatialBlend));
    }
}
