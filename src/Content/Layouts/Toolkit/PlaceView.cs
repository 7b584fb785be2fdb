namespace Ironwake.Content.Layouts.Toolkit;

/// <summary>How a <see cref="Place"/> is composed, in units of the design: x from the middle, y from the top.</summary>
internal sealed record PlaceView
{
    /// <summary>The height that the other measures are meant for. A higher rectangle gets more sky and sea.</summary>
    public float Height { get; init; } = 1080;

    /// <summary>As a share of the height, from the top.</summary>
    public float Horizon { get; init; } = 0.72f;

    /// <summary>Where the sun or moon stands and how large it is, if not as in battle.</summary>
    public (float X, float Y, float Diameter)? Light { get; init; }

    /// <summary>A picture of Sprites/Skies/Backgrounds.</summary>
    public string? Skyline { get; init; }

    /// <summary>Half the size makes a disc.</summary>
    public float CornerRadius { get; init; }
}
