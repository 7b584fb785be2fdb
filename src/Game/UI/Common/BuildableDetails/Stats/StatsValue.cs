using Ironwake.Engine;
using Ironwake.Engine.Interface;

namespace Ironwake.UI.Common.BuildableDetails.Stats;

/// <summary>One row of an item's figures.</summary>
public abstract class StatsValue : SceneComponent
{
    public required CanvasGroup CanvasGroup { get; init; }

    public required Image Icon { get; init; }

    /// <summary>How the figure stood when it was last shown.</summary>
    public ComparisonResult Result { get; private set; } = new NeutralResult();

    protected void ShowResult(ComparisonResult result)
    {
        Result = result;
        CanvasGroup.Opacity = result.RowAlpha;
        Icon.Colour = result.RowColour;
    }
}
