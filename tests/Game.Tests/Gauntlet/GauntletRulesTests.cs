using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Units;
using Ironwake.Data.Models.Gauntlet;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Gauntlet;
using Ironwake.Utils;

namespace Ironwake.Tests.Gauntlet;

public sealed class GauntletRulesTests
{
    private readonly GauntletRunModel _run = GauntletRunModel.StartNewRun(exoIndex: 0, seed: 9);

    [Theory]
    [InlineData(1, new[] { 3, 4, 5, 5, 5 }, 1)]
    [InlineData(11, new[] { 7, 7, 7, 7, 7, 7 }, 2)]
    [InlineData(21, new[] { 8, 9, 9, 9, 9, 9, 9 }, 3)]
    [InlineData(31, new[] { 10, 10, 10, 10, 10, 10, 11, 11 }, 3)]
    public void WavesGrowFromTheLastAndTwoUnitsCarryTreasure(int round, int[] combatUnits, int aircraftInLastWave)
    {
        SeededRandom random = new(1);
        UnitKey[][] waves =
        [
            .. Enumerable.Range(0, GauntletWaveComposition.GetWaveCountForRound(round)).Select(wave =>
            {
                int size = GauntletWaveComposition.GetUnitsInWave(round, wave);
                return Enumerable.Range(0, size).Select(slot => GauntletWaveComposition.GetUnitKeyForSpawn(round, wave, slot, size, random)).ToArray();
            }),
        ];

        UnitKey[][] fighters = [.. waves.Select(wave => wave.Where(key => !GauntletWaveComposition.IsTreasureCarrier(key)).ToArray())];
        Assert.Equal(combatUnits, fighters.Select(wave => wave.Length));
        Assert.Equal(aircraftInLastWave, fighters[^1].Count(key => key.UnitCategory == UnitCategory.Aircraft));
        Assert.All([waves[0][0], waves[^1][^2]], key => Assert.True(GauntletWaveComposition.IsTreasureCarrier(key)));
        Assert.All(waves.Index(), wave => Assert.All(wave.Item.Index(), unit => Assert.Equal(
            GauntletWaveComposition.IsTreasureCarrier(unit.Item),
            GauntletWaveComposition.IsTreasureSlot(wave.Index, unit.Index, wave.Item.Length, waves.Length))));
    }

    [Theory]
    [InlineData(5, "Megalodon", false)]
    [InlineData(40, "DerivozaBoss", true)]
    [InlineData(45, null, false)]
    [InlineData(50, "FortressPrime", false)]
    [InlineData(90, "DerivozaBoss", true)]
    public void MilestonesHaveTheirOwnBosses(int round, string? hull, bool isThereFromStart) =>
        Assert.Equal((hull, isThereFromStart), (GauntletBossRegistry.GetBossHullName(round), GauntletBossRegistry.ShouldUnfurlFromStart(round)));

    [Theory]
    [InlineData(new[] { 6, 0, 2, 3, 4, 1 }, new[] { 6, 0, 2, 3, 4, 1, 5 })]
    [InlineData(new[] { 2, 0, 2, 3, 4 }, null)]
    [InlineData(new[] { 7, 0, 2, 3, 4 }, null)]
    [InlineData(new[] { 1, 0 }, null)]
    public void OnlyAWholeHandOfDifferentCardsReordersTheDeck(int[] chosen, int[]? order)
    {
        GauntletDeckCard[] before = [.. _run.Deck];
        Assert.Equal(order is not null, GauntletDeckManager.SetOpeningHand(_run, chosen));
        Assert.Equal(order?.Select(index => before[index]) ?? before, _run.Deck);
        Assert.Equal(_run.Deck, GauntletDeckManager.GetOpeningHand(_run).Concat(GauntletDeckManager.GetOverflow(_run)));
    }

    [Fact]
    public void PerksAreThreeDifferentOnesThatImproveWithTheRound()
    {
        _run.HasRandomBuildablePerk = true;
        IReadOnlyList<GauntletPerkOffer>[] Offer(int round) =>
            [.. Enumerable.Range(0, 100).Select(seed => GauntletPerkCatalog.GeneratePerkOffers(round, new SeededRandom(seed), _run))];

        Assert.All(Offer(1), offers => Assert.Equal(3, offers.Select(offer => offer.PerkType).Except([GauntletPerkType.RandomBuildable]).Count()));
        Assert.Equal([GauntletGrade.Common, GauntletGrade.Rare, GauntletGrade.Epic], Offer(4).SelectMany(Grades).Distinct().Order());
        Assert.DoesNotContain(
            Offer(1).SelectMany(offers => offers), offer => GauntletPerkCatalog.IsBurstPerk(offer.PerkType) && offer.Grade == GauntletGrade.Common);
        Assert.Equal([GauntletGrade.Epic, GauntletGrade.Legendary], Offer(30).SelectMany(Grades).Distinct().Order());

        static IEnumerable<GauntletGrade> Grades(IReadOnlyList<GauntletPerkOffer> offers) => offers.Select(offer => offer.Grade);
    }

    [Fact]
    public void PricesRoundAsTheShopShowsThem()
    {
        Assert.Equal((68, 2), (GauntletEconomy.ComputeBuyPrice(45, GauntletGrade.Rare), GauntletEconomy.ComputeBuyPrice(2.5f, GauntletGrade.Common)));
        Assert.Equal(8, GauntletEconomy.ComputeHullCoinCost(platformSlots: 2, deckSlots: 4, utilitySlots: 1, mastSlots: 2));
        Assert.Equal([25, 1, 0], ((int[])[750, 999, 1200]).Select(health => GauntletEconomy.GetHullRepairCost(health, 1000)));
        Assert.Equal([0, 1, 2, 42], ((int[])[1, 3, 7, 126]).Select(GauntletEconomy.GetSellPrice));
    }

    [Theory]
    [InlineData(1, 250, 54, 100)]
    [InlineData(30, 1500, 170, 216)]
    [InlineData(31, 1600, 174, 275)]
    public void PayoutsTiersAndEnemiesGrowWithTheRound(int round, int payout, int middleTierPrice, float scaledHealth)
    {
        _run.Round = round;
        Assert.Equal(payout, new GauntletBossController(_run).GetBossCreditPayout());
        Assert.InRange(GauntletEconomy.GetShopTierPrice(round, tierIndex: 1), middleTierPrice - 1, middleTierPrice);
        Assert.Equal(scaledHealth, new GauntletWaveDirector(_run).GetScaledUnitHp(100), 0.01f);
        Assert.Equal(scaledHealth, new GauntletWaveDirector(_run).GetScaledUnitDamage(100), 0.01f);
    }

    [Fact]
    public void AForfeitLosesTheRoundsEarningsAndAnAbandonedRunKeepsThem()
    {
        GauntletEconomy.GrantCredits(_run, 100);
        GauntletRunService.ForfeitMidBattleRound(_run);
        Assert.Equal((true, 50), (_run.RunInProgress, _run.Credits));

        GauntletEconomy.GrantCredits(_run, 7);
        GauntletRunService.AbandonBetweenRounds(_run);
        Assert.Equal((false, 57), (_run.RunInProgress, _run.BankedCredits));
    }

    [Fact]
    public void ADefeatTakesBackTheRoundsEarningsAndEndsTheRunForGood()
    {
        GauntletEconomy.GrantCredits(_run, 100);
        GauntletRunService.HandleBattleComplete(_run, wasVictory: false);
        GauntletRunService.HandleBattleComplete(_run, wasVictory: true);
        Assert.Equal((false, 1, 50), (_run.RunInProgress, _run.Round, _run.Credits));
        Assert.NotSame(_run, GauntletRunService.EnsureActiveRun(_run, exoIndex: 0, round: 1));
    }

    [Theory]
    [InlineData(GauntletLootBoxClue.Defensive, BuildingCategory.Defence)]
    [InlineData(GauntletLootBoxClue.Ultra, BuildingCategory.Ultra)]
    [InlineData(GauntletLootBoxClue.Ship, null)]
    [InlineData(GauntletLootBoxClue.Hp, null)]
    public void ACratesClueNamesTheCategoryOfABuilding(GauntletLootBoxClue clue, BuildingCategory? category) =>
        Assert.Equal(category, GauntletLootBoxSystem.ToBuildingCategory(clue));

    [Fact]
    public void ACrateIsOfOneKind()
    {
        GauntletLootBoxOffer[] offers =
        [
            new(GauntletLootBoxClue.Ship, _run.Deck[0]), GauntletLootBoxOffer.CreateCoins(1), GauntletLootBoxOffer.CreateCredits(1),
            GauntletLootBoxOffer.CreateHp(), GauntletLootBoxOffer.CreatePerk(default),
        ];
        Func<GauntletLootBoxOffer, bool>[] kinds = [offer => offer.IsCard, offer => offer.IsCoins, offer => offer.IsCredits, offer => offer.IsHp, offer => offer.IsPerk];
        Assert.Equal([0, 1, 2, 3, 4], offers.SelectMany(offer => kinds.Index().Where(kind => kind.Item(offer)).Select(kind => kind.Index)));
    }

    [Fact]
    public void AGradeHasItsOwnVariantsAndOnlyTheSniperNeverMisses()
    {
        SeededRandom random = new(3);
        GauntletVariantType[] drawn = [.. Enum.GetValues<GauntletGrade>().Select(grade => GauntletVariantRules.GetVariantForGrade(grade, random))];
        Assert.Equal(Enum.GetValues<GauntletGrade>(), drawn.Select(GauntletVariantRules.GetGrade));
        Assert.All(drawn, variant => Assert.True(GauntletVariantRules.IsAllowedInGauntlet(variant)));
        Assert.Equal(
            [1, 0.5f],
            new[] { GauntletVariantType.Sniper, GauntletVariantType.Ultra }.Select(variant => GauntletVariantRules.GetAccuracyMultiplier(variant, 0.5f)));
    }

    [Fact]
    public void ABossThatWaitsForTheWavesComesStopsFightsAndSinks()
    {
        GauntletBossController boss = new(_run);
        List<GauntletBossState> states = [boss.State];
        foreach (Action happens in new[] { boss.OnFinalWaveComplete, boss.OnBossInPosition, boss.OnBossActivated, boss.OnFinalWaveComplete, boss.OnBossDestroyed })
        {
            happens();
            states.Add(boss.State);
        }

        Assert.False(boss.IsDerivozaBoss);
        Assert.Equal(
            [
                GauntletBossState.WaitingForWaves, GauntletBossState.AnimatingIn, GauntletBossState.Stationary, GauntletBossState.Active,
                GauntletBossState.Active, GauntletBossState.Destroyed,
            ],
            states);
    }
}
