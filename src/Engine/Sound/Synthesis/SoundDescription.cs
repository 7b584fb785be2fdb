namespace Ironwake.Engine.Sound.Synthesis;

/// <summary>What is done to all layers together.</summary>
public abstract record Production
{
    /// <summary>How loud the loudest moment is, in decibels below full scale, as an ear weighs it.</summary>
    public float Loudness { get; init; } = -20;

    /// <summary>Ends where it begins, without a seam.</summary>
    public bool Loop { get; init; }

    public Echo? Echo { get; init; }

    public Reverb? Reverb { get; init; }

    /// <summary>Another number gives another throw of everything random.</summary>
    public int Seed { get; init; }
}

/// <summary>A sound effect as a designer writes it.</summary>
public sealed record SoundDescription : Production
{
    /// <summary>In seconds.</summary>
    public required float Length { get; init; }

    public required Layer[] Layers { get; init; }
}

/// <summary>What a score plays on. Pitches and filters are multiples of the note.</summary>
public sealed record Instrument
{
    /// <summary>Brings all instruments to one loudness, so that a score only says how they differ.</summary>
    public float Volume { get; init; }

    public required Layer[] Layers { get; init; }
}

/// <param name="Delay">Seconds from one answer to the next.</param>
/// <param name="Feedback">The part of each answer that is answered again, below 1.</param>
/// <param name="Volume">Of the first answer, in decibels.</param>
/// <param name="LowPass">Each answer loses what is above, in hertz.</param>
public sealed record Echo(float Delay, float Feedback, float Volume, float LowPass = 3000);

/// <param name="Length">Seconds until the room is quiet again.</param>
/// <param name="Volume">Of the room against the sound itself, in decibels.</param>
/// <param name="LowPass">The walls swallow what is above, in hertz.</param>
public sealed record Reverb(float Length, float Volume, float LowPass = 4000);
