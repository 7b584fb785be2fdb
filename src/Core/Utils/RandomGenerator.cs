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

/// <summary>
/// Knuth's subtractive generator. Shop stocks and saved Gauntlet runs rest on its very numbers, on every device and in
/// every version, which the runtime's own generator doesn't promise.
/// </summary>
public sealed class SeededRandom
{
    private const int Modulus = int.MaxValue;
    private const int GoldenSeed = 161803398;
    private const int Size = 55;
    private const int Stride = 21;
    private const int MixingLag = 30;
    private const int MixingPasses = 4;

    // Counted from 1.
    private readonly int[] _table = new int[Size + 1];
    private int _first;
    private int _second = Stride;

    public SeededRandom(int seed)
    {
        int previous = _table[Size] = GoldenSeed - (seed == int.MinValue ? Modulus : Math.Abs(seed));
        int next = 1;
        for (int i = 1; i < Size; i++)
        {
            _table[Stride * i % Size] = next;
            (previous, next) = (next, Wrap(previous - next));
        }

        for (int pass = 0; pass < MixingPasses; pass++)
        {
            for (int i = 1; i <= Size; i++)
                _table[i] = Wrap(_table[i] - _table[1 + (i + MixingLag) % Size]);
        }
    }

    /// <summary>From 0 up to, but without, 1.</summary>
    public double NextDouble()
    {
        _first = _first % Size + 1;
        _second = _second % Size + 1;
        int draw = _table[_first] - _table[_second];
        _table[_first] = Wrap(draw == Modulus ? draw - 1 : draw);
        return _table[_first] * (1.0 / Modulus);
    }

    public int Next(int maxExclusive) => (int)(NextDouble() * maxExclusive);

    public int Next(int minInclusive, int maxExclusive) => minInclusive + Next(maxExclusive - minInclusive);

    /// <summary>Always one draw, also from a single item.</summary>
    public T Pick<T>(IReadOnlyList<T> items) => items[Next(items.Count)];

    /// <summary>Works from the end, with one draw for each place but the first.</summary>
    /// <param name="from">The items before this place stay where they are.</param>
    public void Shuffle<T>(IList<T> items, int from = 0)
    {
        for (int i = items.Count - 1; i > from; i--)
        {
            int other = Next(from, i + 1);
            (items[i], items[other]) = (items[other], items[i]);
        }
    }

    private static int Wrap(int value) => value < 0 ? value + Modulus : value;
}
