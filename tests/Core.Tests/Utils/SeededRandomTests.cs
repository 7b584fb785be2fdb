using Ironwake.Utils;

namespace Ironwake.Tests.Utils;

public sealed class SeededRandomTests
{
    [Theory]
    [InlineData(-1911766814, 1, 50, new[] { 25, 13, 43, 4, 15, 32, 26, 21, 45, 40, 41, 18, 34, 24, 12 })]
    [InlineData(-1631685479, 0, 280, new[] { 71, 169, 101, 219, 137, 159, 173, 97, 3, 14, 111, 128, 193, 94, 98, 240, 26 })]
    public void ASeedShufflesAsItAlwaysHas(int seed, int first, int count, int[] beginning)
    {
        List<int> items = [.. Enumerable.Range(first, count)];
        new SeededRandom(seed).Shuffle(items);
        Assert.Equal(beginning, items.Take(beginning.Length));
    }

    [Fact]
    public void TheMostNegativeSeedIsTheGreatest() =>
        Assert.Equal(new SeededRandom(int.MaxValue).NextDouble(), new SeededRandom(int.MinValue).NextDouble());
}
