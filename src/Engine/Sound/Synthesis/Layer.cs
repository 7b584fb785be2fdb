namespace Ironwake.Engine.Sound.Synthesis;

/// <summary>The raw material of a layer: a tone, or a colour of noise.</summary>
public enum Wave
{
    Sine,
    Triangle,
    Saw,
    Square,

    /// <summary>Hiss: steam, sparks.</summary>
    White,

    /// <summary>Rush: wind, water, powder smoke.</summary>
    Pink,

    /// <summary>Rumble: thunder, engines.</summary>
    Brown,
}

/// <summary>
/// One thing that sounds, from its source through its filters to its volume. Times are in seconds, volumes in
/// decibels. Pitches and filters are in hertz; in an instrument they are multiples of the note that is played.
/// </summary>
public sealed record Layer
{
    public Wave Wave { get; init; }

    /// <summary>
    /// The tones of a struck body, each as [pitch, volume, time to die away]. They take the wave's place and are
    /// multiples of <see cref="Pitch"/>.
    /// </summary>
    public float[][] Modes { get; init; } = [];

    public TimedValue Pitch { get; init; } = 1;

    /// <summary>Several copies of the wave, spread over <see cref="Detune"/>.</summary>
    public int Copies { get; init; } = 1;

    /// <summary>How far the outermost copies are apart, in hundredths of a semitone.</summary>
    public float Detune { get; init; }

    /// <summary>Moves the pitch up and down; its depth is in semitones.</summary>
    public Wobble? Vibrato { get; init; }

    /// <summary>Moves the volume; a depth of 1 reaches silence.</summary>
    public Wobble? Tremolo { get; init; }

    /// <summary>Bends a sine by a second one: bells, brass, alarms.</summary>
    public Modulation? Modulation { get; init; }

    /// <summary>Lets pass what is below.</summary>
    public TimedValue? LowPass { get; init; }

    /// <summary>Lets pass what is above.</summary>
    public TimedValue? HighPass { get; init; }

    /// <summary>Lets pass what is near.</summary>
    public TimedValue? BandPass { get; init; }

    /// <summary>How sharply the filters cut: 0.7 is smooth, 10 rings.</summary>
    public float Resonance { get; init; } = 0.7f;

    /// <summary>Overdrive: 0 is clean, 3 is rough.</summary>
    public float Drive { get; init; }

    public float Volume { get; init; }

    /// <summary>From −1, left, to 1, right. Only music has sides.</summary>
    public float Pan { get; init; }

    /// <summary>When the layer begins.</summary>
    public float At { get; init; }

    /// <summary>How long it is held; to the end of the sound if left out. A note sets it for its instrument.</summary>
    public float? Length { get; init; }

    public float Attack { get; init; } = 0.002f;

    /// <summary>Time at full volume before the decay begins.</summary>
    public float Hold { get; init; }

    /// <summary>The time in which it dies away, or sinks to <see cref="Sustain"/>. Without it, it stays at full volume.</summary>
    public float? Decay { get; init; }

    /// <summary>The part of the volume that remains while it is held.</summary>
    public float Sustain { get; init; }

    /// <summary>The time in which it dies away after it was held.</summary>
    public float Release { get; init; } = 0.03f;

    /// <summary>Sounds the layer several times.</summary>
    public Repeat? Repeat { get; init; }

    /// <summary>True for a layer that never begins or ends, if its sound is a loop.</summary>
    internal bool IsSteady => Decay is null && Length is null && Repeat is null && Modes.Length == 0;
}

/// <summary>A slow movement up and down.</summary>
/// <param name="Rate">Times a second.</param>
public sealed record Wobble(float Rate, float Depth);

/// <param name="Ratio">The second sine's pitch as a multiple of the first one's.</param>
/// <param name="Depth">0.5 is mellow, 5 is harsh.</param>
public sealed record Modulation(float Ratio, TimedValue Depth);

/// <summary>Several strokes of one layer.</summary>
public sealed record Repeat
{
    public required int Times { get; init; }

    public required float Every { get; init; }

    /// <summary>The change in volume from stroke to stroke.</summary>
    public float Fade { get; init; }

    /// <summary>The change in pitch from stroke to stroke, in semitones.</summary>
    public float Climb { get; init; }

    /// <summary>How uneven the strokes are in time and volume, from 0 to 1.</summary>
    public float Scatter { get; init; }
}
