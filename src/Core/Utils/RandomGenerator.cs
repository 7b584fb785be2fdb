using Ironwake.Utils.DataStructures;

namespace Ironwake.Utils;

/// <summary>The game's one source of chance. With a seed, a battle without a window can be played again.</summary>
public static class RandomGenerator
{
    // The steps that a float can tell apart between 0 and 1.
    private const int Steps = 1 << 24;

    private static Random _source = new();

    /// <summary>From 0 to 1, both included.</summary>
    public static float Value => _source.Next(Steps + 1) / (float)Steps;

    public static bool NextBool => Value > 0.5f;

    /// <summary>Makes all that follows depend on the seed alone.</summary>
    public static void Seed(int seed) => _source = new Random(seed);

    public static float Range(float minInclusive, float maxInclusive) => float.Lerp(minInclusive, maxInclusive, Value);

    public static float Range(IRange<float> range) => Range(range.Min, range.Max);

    public static float RangeFromCenter(float center, float radius) => Range(center - radius, center + radius);

    public static int Range(int minInclusive, int maxInclusive) =>
        minInclusive == maxInclusive ? minInclusive : (int)_source.NextInt64(minInclusive, maxInclusive + 1L);

    /// <summary>Changes a value by at most the given proportion of itself.</summary>
    public static float Randomise(float baseValue, float maxChangeByProportionOfBaseValue, ChangeDirection changeDirection)
    {
        float maxChange = Math.Abs(baseValue) * maxChangeByProportionOfBaseValue;
        return changeDirection switch
        {
            ChangeDirection.Down => Range(baseValue - maxChange, baseValue),
            ChangeDirection.Up => Range(baseValue, baseValue + maxChange),
            ChangeDirection.Both => RangeFromCenter(baseValue, maxChange),
            _ => throw new ArgumentOutOfRangeException(nameof(changeDirection), changeDirection, null),
        };
    }

    public static T RandomItem<T>(IReadOnlyList<T> items) => items[Range(0, items.Count - 1)];
}

/// <summary>Which way a value may be changed at random.</summary>
public enum ChangeDirection
{
    Down = 0,
    Up = 1,
    Both = 2,
}
