using Ironwake.Data;
using Ironwake.PostBattleScreen;
using Ironwake.PvP.Ending;
using Ironwake.PvP.Matchplay;
using Ironwake.Utils.Threading;
using NSubstitute;

namespace Ironwake.PvP.Tests;

public sealed class MatchAccountsTests : DevicesFixture<GameDevice>
{
    [Theory]
    [InlineData(1000, 1400, 1000, true, 1027.27)]
    [InlineData(1400, 1000, 1400, false, 1372.73)]
    [InlineData(5, 5, 5, false, 0)]
    [InlineData(2000, 1000, 1000, true, 1000)]
    [InlineData(1040, 1040, 1000, false, 1000)]
    [InlineData(960, 960, 1000, true, 1000)]
    public void TheRatingMovesByWhatWasUnexpected(float own, float opponent, float saved, bool wasVictory, double rating) =>
        Host.Do(_ =>
        {
            DataProvider.GameModel.BattleWinScore = saved;

            new MatchRanking(own, opponent, ShouldCountForRanked: true).Rate(wasVictory);

            Assert.Equal(rating, DataProvider.GameModel.BattleWinScore, precision: 2);
        });

    [Theory]
    [InlineData(60, 4000, 10, 0)]
    [InlineData(60.5f, 4000, 3 + 15, 50 + 2000)]
    [InlineData(60.5f, 0, 0, 10)]
    public void AShortBattleGivesItsFeeBackAndALongOnePaysTheWinnerThePrize(float timeInS, long cruiser, int coins, long credits) =>
        Host.Do(_ =>
        {
            DataProvider.GameModel.GameMap = (int)Map.RioBattlesport;
            Assert.Equal(
                new BattleReward(coins, credits),
                new PvPDestructionRecap { Fee = new(10, 0), Figures = new([(0, 0), (2, 1000), (1, cruiser), (0, 0)], timeInS) }.CalculateRewards());
        });

    [Theory]
    [InlineData(12, 2, 10)]
    [InlineData(4, 0, 4)]
    public void WhatThePlayerHasPaidCanBeGivenBack(int coins, int left, int fee) =>
        Host.Do(_ =>
        {
            (DataProvider.GameModel.GameMap, DataProvider.GameModel.Coins) = ((int)Map.RioBattlesport, coins);
            new PvPBattleCompletionHandler(new MatchRanking(0, 0, false), Substitute.For<IDeferrer>(), () => { }).ChargeFee();
            Assert.Equal((left, new BattleReward(fee, 0)), (DataProvider.GameModel.Coins, PvPBattleSceneGodTunnel.Fee));
        });
}
