using Ironwake.Engine.Interface;

namespace Ironwake.UI.Common.BuildableDetails.Stats;

/// <summary>A row that shows its figure as it is.</summary>
public sealed class NumberStatValue : StatsValue
{
    public required Label RowValue { get; init; }

    public void ShowResult(int value, ComparisonResult result) => ShowResult($"{value}", result);

    public void ShowResult(string text, ComparisonResult result)
    {
        ShowResult(result);
        RowValue.Text = text;
        RowValue.Colour = result.RowColour;
    }
}
