using Ironwake.Data.Models.Gauntlet;
using Ironwake.Data.Static;
using Ironwake.Gauntlet;
using static Ironwake.Data.Static.StaticPrefabKeys;

namespace Ironwake.Tests.Gauntlet;

public sealed class GauntletRunTests
{
    private readonly GauntletRunModel _run = GauntletRunModel.StartNewRun(exoIndex: 3, seed: 9);

    [Fact]
    public void AVictoryPaysHealsAndFillsTheHand()
    {
        Assert.Equal((50, 0, 50, 7), (_run.Credits, _run.Coins, _run.BankedCredits, _run.Deck.Count));
        _run.ApplyPerk(new GauntletPerkEntry(GauntletPerkType.CreditsNow, GauntletGrade.Rare));
        _run.ApplyPerk(new GauntletPerkEntry(GauntletPerkType.CreditsPerRound, GauntletGrade.Rare));
        _run.ApplyPerk(new GauntletPerkEntry(GauntletPerkType.CreditsPerRound, GauntletGrade.Legendary));
        _run.CurrentHullHp = 1;
        _run.Deck.RemoveRange(1, 4);

        _run.AdvanceRound();

        Assert.Equal((2, 1.04f, 3500), (_run.Round, _run.CachedEpm, _run.CurrentHullHp));
        Assert.Equal((218, 218), (_run.Credits, _run.BankedCredits));
        Assert.Equal(
            [Buildings.CreditGenerator2, Units.AttackBoat, Units.AttackBoat, Buildings.DroneStation, Buildings.AirTurret],
            _run.Deck.Select(card => card.Key));
    }

    [Fact]
    public void ARunThatHasEndedEarnsNothing()
    {
        _run.EndRun();
        _run.ApplyPerk(new GauntletPerkEntry(GauntletPerkType.CoinsNow, GauntletGrade.Epic));
        Assert.Single(_run.Perks);
        Assert.Equal(0, _run.Coins);
    }

    [Theory]
    [InlineData(GauntletVariantType.Power, 19)]
    [InlineData(GauntletVariantType.None, -1)]
    public void ACardFindsItsVariantInTheCatalogue(GauntletVariantType variant, int expected)
    {
        StaticData.Initialise();
        GauntletDeckCard card = GauntletDeckCard.CreateBuilding(Buildings.Artillery, variant);
        Assert.Equal((expected >= 0, expected), (card.TryGetVariantIndex(out int index), index));
        Assert.Equal("b:Artillery", card.BaseItemId);
    }

    [Theory]
    [InlineData(30, 2.16f)]
    [InlineData(31, 2.75f)]
    public void EnemiesJumpInPowerAfterRound30(int round, float multiplier) =>
        Assert.Equal(multiplier, GauntletEnemyScale.GetEnemyPowerMultiplier(round), 0.0001f);
}
