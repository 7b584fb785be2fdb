using Ironwake.PostBattleScreen;
using Ironwake.Utils;

namespace Ironwake.Tests.PostBattleScreen;

public sealed class DestructionRankerTests
{
    [Theory]
    [InlineData(0, 0, 2500)]
    [InlineData(2499, 0, 1)]
    [InlineData(2500, 1, 2500)]
    [InlineData(3000, 1, 2000)]
    [InlineData(long.MaxValue, Constants.MAX_RANK, 0)]
    public void EachRankTakesLongerThanTheOneBefore(long score, int rank, long toNext) =>
        Assert.Equal((rank, toNext), (DestructionRanker.CalculateRank(score), DestructionRanker.CalculateXpToNextLevel(score)));
}
