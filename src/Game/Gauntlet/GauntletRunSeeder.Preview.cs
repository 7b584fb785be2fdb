using Ironwake.Data.Models.Gauntlet;
using Ironwake.Utils;

namespace Ironwake.Gauntlet;

// For designers, who want to see the list of owned perks at its longest.
public static partial class GauntletRunSeeder
{
    private const int PerkUiPreviewRound = 15;
    private const int MostPreviewCopies = 2;

    /// <summary>A throw-away run with every perk, some of them twice.</summary>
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

    /// <summary>Any grade as likely as another, but a common burst perk would add nothing.</summary>
    private static GauntletGrade RollPreviewGrade(GauntletPerkType perk, SeededRandom random)
    {
        GauntletGrade grade = random.Pick(Enum.GetValues<GauntletGrade>());
        return grade == GauntletGrade.Common && GauntletPerkCatalog.IsBurstPerk(perk) ? GauntletGrade.Rare : grade;
    }
}
