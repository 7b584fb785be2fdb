namespace Ironwake.Utils;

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
