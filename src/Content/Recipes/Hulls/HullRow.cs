using System.Numerics;
using System.Text.Json.Serialization;
using Ironwake.Content.Layouts.Backdrops;
using Ironwake.Content.Recipes.Buildables;
using Ironwake.Cruisers;
using Ironwake.Engine;

namespace Ironwake.Content.Recipes.Hulls;

/// <summary>
/// A hull as its row describes it: the numbers of the cruiser, and what it is built from. Places are measured forward of
/// the hull's middle and up from the water.
/// </summary>
public sealed record HullRow : HullSettings, IJsonOnDeserialized
{
    /// <summary>The picture's folder and name. It reaches equally far to both sides of the hull's middle.</summary>
    public required string Picture { get; init; }

    /// <summary>A picture of what this version of a hull has beyond the ordinary one.</summary>
    public string? Additions { get; init; }

    /// <summary>A picture, in its own colours, of what shines apart from the windows.</summary>
    public string? Lights { get; init; }

    /// <summary>How far the pictures reach under water.</summary>
    public required float DraughtInM { get; init; }

    /// <summary>What can be hit of the hull.</summary>
    public required IReadOnlyList<BoxRow> Boxes { get; init; }

    /// <summary>Before where enemy ships stop, if that isn't the foremost box.</summary>
    public float? BowXInM { get; init; }

    /// <summary>The lit windows.</summary>
    public IReadOnlyList<LightRow> Lamps { get; init; } = [];

    /// <summary>From the measures of the row to the hull's own frame.</summary>
    public Vector2 FindPlace(float xInM, float yInM) => new(xInM, Backdrop.SeaLevel + yInM - YAdjustmentInM);

    public Rect FindArea(BoxRow box) => box.FindArea(FindPlace(0, 0));

    void IJsonOnDeserialized.OnDeserialized()
    {
        RowFaults.RequirePositive(MaxHealth, "maxHealth");
        RowFaults.RequirePositive(NumOfDrones, "numOfDrones");
        RowFaults.RequireAny(Boxes, "boxes");
        RowFaults.Require(Boosts.All(boost => boost.BoostAmount > 0), "boostAmount", "must be above 0");
    }
}
