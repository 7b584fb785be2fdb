using Ironwake.Data.Models.Gauntlet;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Utils;
using static Ironwake.Data.Static.StaticPrefabKeys;

namespace Ironwake.Gauntlet;

/// <summary>Makes a run that begins at a later round, with the deck, perks and wallet that the rounds before might have left.</summary>
public static class GauntletRunSeeder
{
    private const double BonusUnitChance = 0.25;
    private const int SmallGeneratorFromRound = 5;
    private const int LargeGeneratorFromRound = 15;
    private const int PerkUiPreviewRound = 15;
    private const int MostPreviewCopies = 2;

    public static GauntletRunModel CreateRunAtRound(int exoIndex, int round) => CreateRunAtRound(exoIndex, round, GauntletSeeds.FromClock());

    public static GauntletRunModel CreateRunAtRound(int exoIndex, int round, int seed)
    {
        GauntletRunModel run = GauntletRunModel.StartNewRun(exoIndex, seed);
        if (round <= 1)
            return run;

        SeededRandom random = new(seed);
        while (run.Round < round)
        {
            ApplyRandomPerk(run, random);
            GrantBonusCardsForCompletedRound(run, random);
            run.AdvanceRound();
            if (run.HasRandomBuildablePerk)
                GauntletRandomBuildableGrant.Grant(run);
        }

        EnsureEcoCards(run);
        random.Shuffle(run.Deck);
        run.Credits = GauntletEconomy.GetRoundCreditBudget(run.Round, performanceBonus: 0);
        GauntletEconomy.SnapshotRoundStartWallet(run);
        return run;
    }

    /// <summary>For designers, who want to see the list of owned perks at its longest: a throw-away run with every perk, some of them twice.</summary>
    public static GauntletRunModel CreatePerkUiPreview(int? seed = null)
    {
        GauntletRunModel run = GauntletRunModel.StartNewRun(GauntletConstants.DefaultExoIndex, seed ?? GauntletSeeds.FromClock());
        run.Round = PerkUiPreviewRound;
        run.CachedEpm = GauntletEnemyScale.GetEnemyPowerMultiplier(run.Round);

        SeededRandom random = new(run.Seed);
        foreach (GauntletPerkType perk in GauntletPerkCatalog.AllPerkTypes)
        {
            int copies = perk == GauntletPerkType.RandomBuildable ? 1 : random.Next(MostPreviewCopies) + 1;
            for (int copy = 0; copy < copies; copy++)
                run.ApplyPerk(new GauntletPerkEntry(perk, RollPreviewGrade(perk, random)));
        }

        return run;
    }

    private static void ApplyRandomPerk(GauntletRunModel run, SeededRandom random) =>
        run.ApplyPerk(random.Pick(GauntletPerkCatalog.GeneratePerkOffers(run.Round, random, run)).ToEntry());

    private static void GrantBonusCardsForCompletedRound(GauntletRunModel run, SeededRandom random)
    {
        GauntletDropSystem drops = new(run);
        GauntletDeckManager.AddCard(run, drops.RollSingleDrop());
        if (random.NextDouble() < BonusUnitChance)
            GauntletDeckManager.AddCard(run, new GauntletDeckCard(GauntletWaveComposition.GetUnitKeyForRound(run.Round)));
        if (GauntletBossRegistry.IsMilestoneRound(run.Round))
            GauntletDeckManager.AddCard(run, drops.RollBossDrop());
    }

    private static void EnsureEcoCards(GauntletRunModel run)
    {
        if (run.Round >= SmallGeneratorFromRound && !GauntletDeckManager.HasBuilding(run, Buildings.CreditGenerator2))
            EnsureCard(run, Buildings.CreditGenerator1);
        if (run.Round >= LargeGeneratorFromRound)
            EnsureCard(run, Buildings.CreditGenerator2);
    }

    private static void EnsureCard(GauntletRunModel run, BuildingKey building)
    {
        if (!GauntletDeckManager.HasBuilding(run, building))
            GauntletDeckManager.AddCard(run, new GauntletDeckCard(building));
    }

    /// <summary>Any grade as likely as another, but a common burst perk would add nothing.</summary>
    private static GauntletGrade RollPreviewGrade(GauntletPerkType perk, SeededRandom random)
    {
        GauntletGrade grade = random.Pick(Enum.GetValues<GauntletGrade>());
        return grade == GauntletGrade.Common && GauntletPerkCatalog.IsBurstPerk(perk) ? GauntletGrade.Rare : grade;
    }
}
