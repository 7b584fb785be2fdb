using Ironwake.Engine.Drawing;

namespace Ironwake.UI.Common.BuildableDetails.Stats;

/// <summary>How a figure stands against that of another item. The three kinds look alike.</summary>
public abstract record ComparisonResult
{
    public float RowAlpha => 1;

    public Colour RowColour => Colour.White;
}

public sealed record NeutralResult : ComparisonResult;

public sealed record BetterResult : ComparisonResult;

public sealed record WorseResult : ComparisonResult;
