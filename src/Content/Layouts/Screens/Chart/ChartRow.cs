using System.Numerics;
using Ironwake.Engine.Drawing;

namespace Ironwake.Content.Layouts.Screens.Chart;

/// <summary>One sheet of the campaign's chart. Places are in units of the design, from its upper left corner.</summary>
internal sealed record ChartRow
{
    public const string Folder = "Chart";

    /// <summary>The middles of the plates of the stage's levels, in their order.</summary>
    public required IReadOnlyList<Spot> Levels { get; init; }

    public IReadOnlyList<NumberedSpot> SideQuests { get; init; } = [];

    /// <summary>Where the captain of a level hides.</summary>
    public IReadOnlyList<NumberedSpot> SecretLevels { get; init; } = [];

    /// <summary>Wider and higher windows show what lies beyond the design's edges.</summary>
    public required IReadOnlyList<Island> Islands { get; init; }

    /// <summary>The colours of beach, lowland and upland.</summary>
    public IReadOnlyList<Colour> Land { get; init; } = [Colour.FromHex("#fbe3b0"), Colour.FromHex("#f2c48a"), Colour.FromHex("#e6a66c")];

    public IReadOnlyList<Landmark> Landmarks { get; init; } = [];

    /// <summary>Where small ships ride at anchor.</summary>
    public IReadOnlyList<Spot> Ships { get; init; } = [];

    public required Spot Compass { get; init; }

    public record Spot(float X, float Y)
    {
        public Vector2 Place => new(X, Y);
    }

    /// <param name="Num">The side quest's or level's.</param>
    public sealed record NumberedSpot(int Num, float X, float Y) : Spot(X, Y);

    /// <summary>An ellipse, which gets a ragged coast.</summary>
    /// <param name="Angle">In degrees, clockwise.</param>
    public sealed record Island(float X, float Y, float Width, float Height, float Angle = 0) : Spot(X, Y);

    /// <summary>A silhouette that stands on its place.</summary>
    public sealed record Landmark(string Picture, float X, float Y, float Height) : Spot(X, Y);
}
