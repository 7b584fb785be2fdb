using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Interface;
using Ironwake.Utils.Categorisation;

namespace Ironwake.UI.Common.BuildableDetails;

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

/// <summary>A row that rates its figure with one to five stars.</summary>
public sealed class StarsStatValue : StatsValue
{
    public const int EXPECTED_NUM_OF_DICE_STARS = 5;

    public required Image ActiveDiceStars { get; init; }

    /// <summary>The picture for one star, for two, and so on.</summary>
    public required IReadOnlyList<Sprite> DiceStars { get; init; }

    public void ShowResult(int rating, ComparisonResult result)
    {
        int index = Math.Clamp(rating, 1, EXPECTED_NUM_OF_DICE_STARS) - 1;
        if (index != rating - 1)
            Log.Warning($"[StarsStatValue] Invalid statRating {rating}, clamped to index {index}");

        ShowResult(result);
        ActiveDiceStars.Sprite = DiceStars[index];
        ActiveDiceStars.Colour = result.RowColour;
    }

    /// <summary>Rates a figure of which more is better. The least of them still gets a star.</summary>
    public void ShowRating(float value, float otherValue, ValueType type) => ShowResult(
        Math.Max(1, ValueToStarsConverter.ConvertValueToStars(value, type)), HigherIsBetterComparer.CompareStats(value, otherValue));
}

/// <summary>How a figure stands against that of another item. The three kinds look alike.</summary>
public abstract record ComparisonResult
{
    public float RowAlpha => 1;

    public Colour RowColour => Colour.White;
}

public sealed record NeutralResult : ComparisonResult;

public sealed record BetterResult : ComparisonResult;

public sealed record WorseResult : ComparisonResult;

/// <summary>For health, damage and the like.</summary>
public static class HigherIsBetterComparer
{
    public static ComparisonResult CompareStats(float shown, float other)
    {
        if (shown == other)
            return new NeutralResult();

        return shown > other ? new BetterResult() : new WorseResult();
    }
}

/// <summary>For costs.</summary>
public static class LowerIsBetterComparer
{
    public static ComparisonResult CompareStats(float shown, float other) => HigherIsBetterComparer.CompareStats(other, shown);
}
