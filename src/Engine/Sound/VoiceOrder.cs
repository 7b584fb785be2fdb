namespace Ironwake.Engine.Sound;

/// <summary>What the game wants of a voice.</summary>
internal struct VoiceOrder
{
    /// <summary>The clip to play; none means stop.</summary>
    public SoundClip? Clip;

    /// <summary>Counts the starts: a new number begins the clip anew.</summary>
    public int Run;

    /// <summary>Seconds of silence before the clip begins.</summary>
    public float Delay;

    /// <summary>Falls silent and keeps its place.</summary>
    public bool IsHeld;

    public bool IsLooping;

    public float Pitch;

    public float Left;

    public float Right;
}
