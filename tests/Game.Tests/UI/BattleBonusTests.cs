using Ironwake.Buildables.Boost;
using Ironwake.Cruisers;
using Ironwake.Data.Models.Gauntlet;
using Ironwake.Engine.Tests;
using Ironwake.Gauntlet;
using Ironwake.UI.BattleScene;

namespace Ironwake.Tests.UI;

public sealed class BattleBonusTests : HostFixture
{
    [Theory]
    [InlineData(1.1f, "+10%")]
    [InlineData(0.9f, "-10%")]
    [InlineData(1f, "0%")]
    [InlineData(1.125f, "+12%")]
    [InlineData(1.375f, "+38%")]
    public void PercentagesAreSignedAndRoundToEven(float multiplier, string text) =>
        Assert.Equal(text, BattleBonusFormatter.FormatPercent(multiplier));

    [Fact]
    public void MoneyIsPaidAtOnceOrInEachRound() => Assert.Equal(
        [BattleBonusStatId.CoinsNow, BattleBonusStatId.CreditsNow, BattleBonusStatId.CoinsPerRound, BattleBonusStatId.CreditsPerRound],
        Enum.GetValues<BattleBonusStatId>().Where(BattleBonusFormatter.IsWalletStat).OrderByDescending(BattleBonusFormatter.IsInstantWalletStat));

    [Fact]
    public void HullAndPerksMultiplyAndWhatChangesNothingIsLeftOut()
    {
        GauntletRunModel run = new() { RunInProgress = true };
        run.Perks.AddRange(
        [
            new(GauntletPerkType.TurretFireRate, GauntletGrade.Common),
            new(GauntletPerkType.TurretFireRate, GauntletGrade.Common),
            new(GauntletPerkType.TurretBurstSize, GauntletGrade.Epic),
            new(GauntletPerkType.UnitBurstSize, GauntletGrade.Common),
            new(GauntletPerkType.CreditsPerRound, GauntletGrade.Common),
            new(GauntletPerkType.CreditsPerRound, GauntletGrade.Common),
            new(GauntletPerkType.CoinsNow, GauntletGrade.Epic),
            new(GauntletPerkType.RandomBuildable, GauntletGrade.Epic),
        ]);
        BoostStats[] hull = [new(BoostType.FireRateDefense, 1.25f), new(BoostType.BuildRateShip, 1)];

        Assert.Equal(["TurretFireRate +50%", "TurretBurstSize +1", "CreditsPerRound +$12"], Describe(hull, run));

        run.EndRun();
        Assert.Equal(["TurretFireRate +25%"], Describe(hull, run));
    }

    [Fact]
    public void EveryStatisticHasASource()
    {
        HashSet<BattleBonusStatId> reached = [];
        foreach (BoostType boost in Enum.GetValues<BoostType>())
        {
            if (BattleBonusAggregator.TryMapBoostType(boost, out BattleBonusStatId stat))
                reached.Add(stat);
        }

        foreach (GauntletPerkType perk in Enum.GetValues<GauntletPerkType>())
        {
            if (BattleBonusAggregator.TryMapPerkType(perk, out BattleBonusStatId stat, out _))
                reached.Add(stat);
        }

        Assert.Equal(Enum.GetValues<BattleBonusStatId>(), reached.Order());
    }

    private static IEnumerable<string> Describe(BoostStats[] hull, GauntletRunModel run) => BattleBonusAggregator.Aggregate(hull, run)
        .OrderBy(bonus => bonus.Key).Select(bonus => $"{bonus.Key} {BattleBonusFormatter.Format(bonus.Value, bonus.Key)}");
}
