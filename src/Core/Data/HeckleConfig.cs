using Ironwake.Data.Static;
using Ironwake.Utils;

namespace Ironwake.Data;

/// <summary>When the enemy's captain taunts the player during a battle. Times are in seconds of game time.</summary>
public sealed class HeckleConfig
{
    public bool EnableHeckles { get; set; }

    /// <summary>The most taunts in one battle, whatever causes them.</summary>
    public int MaxHeckles { get; set; } = 3;

    public float MinTimeBeforeFirstHeckle { get; set; } = 10;

    public float MaxTimeBeforeFirstHeckle { get; set; } = 50;

    public float MinTimeBetweenHeckles { get; set; } = 15;

    /// <summary>Whether the enemy also taunts once when its cruiser is nearly lost.</summary>
    public bool EnableHealthThresholdHeckle { get; set; }

    /// <summary>The share of the enemy cruiser's health at which that happens.</summary>
    public float HeckleOnHealthThreshold { get; set; } = 0.25f;

    /// <summary>The taunts to use, again and again in this order. Without any, each is drawn from all.</summary>
    public List<int> SpecificHeckleIndices { get; set; } = [];

    /// <param name="currentIndex">How many taunts of the fixed order were used; starts at 0.</param>
    public int GetNextHeckleIndex(ref int currentIndex) =>
        SpecificHeckleIndices.Count > 0
            ? SpecificHeckleIndices[currentIndex++ % SpecificHeckleIndices.Count]
            : RandomGenerator.Range(0, StaticData.NUM_OF_HECKLES - 1);
}
