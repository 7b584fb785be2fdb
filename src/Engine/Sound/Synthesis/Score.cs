namespace Ironwake.Engine.Sound.Synthesis;

/// <summary>
/// A piece of music as its composer writes it. Chords stand in named sections, one a bar; parts play patterns over
/// them. A score that follows another takes over its tempo, sections and order, so that both fit bar by bar.
/// </summary>
public sealed record Score : Production
{
    /// <summary>The score, in the same folder, over which this one is played.</summary>
    public string? Follows { get; init; }

    /// <summary>Beats a minute.</summary>
    public float Tempo { get; init; }

    /// <summary>Beats a bar.</summary>
    public int Beats { get; init; } = 4;

    /// <summary>Chords by section, for example "Dm Bb F C/E".</summary>
    public Dictionary<string, string> Sections { get; init; } = [];

    /// <summary>
    /// The sections as they are played, for example "calm calm storm". A score without any, a signal for example,
    /// lasts as long as its longest part.
    /// </summary>
    public string Order { get; init; } = "";

    /// <summary>In seconds, for music that ends and rings out. A loop is as long as its bars.</summary>
    public float? Length { get; init; }

    public required Part[] Parts { get; init; }
}

/// <summary>What one instrument plays.</summary>
public sealed record Part
{
    public required string Instrument { get; init; }

    /// <summary>
    /// Bars, parted by "|", that start anew with each section. A bar is divided evenly among its steps: "*" is the
    /// whole chord, a number a note of the chord counted from below, a name like "D4" that note, "-" holds on, "."
    /// is silence. "!" after a step is loud, "?" soft.
    /// </summary>
    public required string Notes { get; init; }

    /// <summary>The sections in which it plays; all if left out.</summary>
    public string? In { get; init; }

    /// <summary>The note near which chords and their notes lie.</summary>
    public string Around { get; init; } = "A3";

    public float Volume { get; init; }

    /// <summary>From −1, left, to 1, right.</summary>
    public float Pan { get; init; }

    /// <summary>How far the notes of a chord are spread to both sides.</summary>
    public float Width { get; init; }
}
