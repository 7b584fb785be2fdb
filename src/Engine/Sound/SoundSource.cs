using System.Numerics;
using Ironwake.Engine.Sound.Synthesis;

namespace Ironwake.Engine.Sound;

/// <summary>
/// Plays one clip at a time at its object's place, which is heard from the camera's. A source whose object is deactivated
/// or destroyed stops.
/// </summary>
public sealed class SoundSource : SceneComponent
{
    // Full volume up to here; beyond, it falls like 1 / distance and is at a third from bow to bow.
    private const float NearDistance = 25;

    // A sound so far to the side comes from one speaker only, but for a rest.
    private const float PanDistance = 45;
    private const float WidestPan = 0.8f;

    // What one start may differ from the next, if the source varies.
    private const float PitchVariation = 0.04f;
    private const float MostDecibelsLost = 2;
    private const uint PitchSeed = 1;
    private const uint VolumeSeed = 2;

    private Voice _voice = new();
    private Voice? _earlierVoice;
    private float _volume = 1;
    private float _pitch = 1;
    private SoundClip? _clip;
    private SoundClip? _playing;
    private int _run;
    private int _orderedRun;
    private float _variedPitch = 1;
    private float _variedVolume = 1;
    private bool _hasBegunInPause;
    private bool _isSounding;

    // Where nobody listens, the mixer is spared the source, and the clip ends by the clock.
    private double _unheardEnd = double.PositiveInfinity;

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

    /// <summary>
    /// Makes each start a little higher or lower and softer than the last, so that ten shots a second don't buzz. It
    /// leaves loops alone.
    /// </summary>
    public bool IsVaried { get; set; }

    /// <summary>
    /// Lets a one-shot that is heard play to its end when its object is deactivated: smoke clears before thunder does.
    /// </summary>
    public bool RingsOut { get; set; }

    /// <summary>
    /// Plays a one-shot to its end whatever becomes of its object: a click may close the screen or the scene that it was made
    /// in.
    /// </summary>
    public bool OutlivesObject { get; set; }

    /// <summary>Plays on while all sound is paused: for the sounds of menus.</summary>
    public bool IgnoresPause { get; set; }

    /// <summary>True from <see cref="Play"/> until the clip has ended or was stopped, also while all sound is paused.</summary>
    public bool IsPlaying => _isSounding && (IsLooping || Now < _unheardEnd);

    /// <summary>True while the sound system looks after the source.</summary>
    internal bool IsFollowed { get; set; }

    /// <summary>What begins while everything stands still answers the player, who waits for it.</summary>
    private bool IsHeardInPause => IgnoresPause || _hasBegunInPause;

    private double Now => IsHeardInPause ? GameHost.Current.Sound.Seconds : GameHost.Current.Sound.UnpausedSeconds;

    /// <summary>Plays the clip from its start. What is started in the same frame stays in step.</summary>
    public void Play()
    {
        _isSounding = (IsRunning || OutlivesObject) && Clip is { FrameCount: > 0 };
        if (!_isSounding)
            return;

        _run++;
        SoundSystem sound = GameHost.Current.Sound;
        _hasBegunInPause = sound.IsPaused && !IsLooping;
        _unheardEnd = sound.Mixer.IsHeard ? double.PositiveInfinity : Now + Clip!.Length / _pitch;
        if (!sound.Mixer.IsHeard)
            return;

        _playing = Clip;
        Vary(sound.StartCount++);
        Clip!.Prepare();
        sound.Follow(this);
    }

    public void Stop() => _isSounding = false;

    protected internal override void OnDisabled()
    {
        if (OutlivesObject && !IsLooping)
            return;

        // What is shown and hidden within a frame was never meant to be heard.
        bool isHeard = _orderedRun == _run;
        if (!RingsOut || IsLooping || !isHeard)
            Stop();
    }

    protected internal override void OnGone()
    {
        if (!OutlivesObject || IsLooping)
            Stop();
    }

    /// <summary>Hands the mixer this frame's wishes; false when there is nothing more to follow.</summary>
    internal bool Order(SoundMixer mixer, Vector2 ear, bool isAllPaused)
    {
        if (_isSounding && _orderedRun > 0 && _orderedRun != _run)
            ChangeVoice();
        if (!_isSounding || !IsAdmitted())
        {
            _isSounding = false;
            _voice.Wanted.Clip = null;
            return false;
        }

        ref VoiceOrder order = ref _voice.Wanted;
        order.Clip = _playing;
        order.Run = _run;
        order.IsHeld = isAllPaused && !IsHeardInPause;
        order.IsLooping = IsLooping;
        order.Pitch = _pitch * _variedPitch;
        (order.Left, order.Right) = Gains(ear, _volume * _variedVolume);
        mixer.Add(_voice);
        return true;
    }

    /// <summary>Notices that the mixer has come to the clip's end.</summary>
    internal void NoticeEnd()
    {
        if (_voice.EndedRun == _run)
            _isSounding = false;
    }

    /// <summary>Lets what still sounds of the last start fade out beside the new one. Cut off at once, it would click.</summary>
    private void ChangeVoice()
    {
        _voice.Wanted.Clip = null;
        (_voice, _earlierVoice) = (_earlierVoice ?? new Voice(), _voice);
    }

    private void PrepareClip()
    {
        if (GameHost.Current.Sound.Mixer.IsHeard)
            _clip?.Prepare();
    }

    private void Vary(int start)
    {
        bool isVaried = IsVaried && !IsLooping;
        _variedPitch = isVaried ? 1 + PitchVariation * Randomness.Signed(PitchSeed, start) : 1;
        _variedVolume = isVaried ? Decibels.ToGain(-MostDecibelsLost * Randomness.Unit(VolumeSeed, start)) : 1;
    }

    /// <summary>Finds out, once a start, whether there is room for one more of this clip, and from when on.</summary>
    private bool IsAdmitted()
    {
        if (_orderedRun == _run)
            return true;

        _orderedRun = _run;
        float? delay = IsLooping ? 0 : _playing!.Crowd.Admit(GameHost.Current.Sound.Seconds);
        _voice.Wanted.Delay = delay ?? 0;
        return delay is not null;
    }

    private (float Left, float Right) Gains(Vector2 ear, float full)
    {
        if (SpatialBlend <= 0)
            return (full, full);

        Vector2 away = Transform.Position2D - ear;
        float volume = full * NearDistance / MathF.Max(NearDistance, away.Length());
        float pan = Math.Clamp(away.X / PanDistance, -1, 1) * WidestPan;
        float left = volume * MathF.Min(1, 1 - pan);
        float right = volume * MathF.Min(1, 1 + pan);
        return (float.Lerp(full, left, SpatialBlend), float.Lerp(full, right, SpatialBlend));
    }
}
