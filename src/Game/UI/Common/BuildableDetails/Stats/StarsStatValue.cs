using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Interface;
using Ironwake.Utils.Categorisation;

namespace Ironwake.UI.Common.BuildableDetails.Stats;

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
