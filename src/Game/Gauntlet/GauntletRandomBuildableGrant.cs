using Ironwake.Data.Models.Gauntlet;

namespace Ironwake.Gauntlet;

/// <summary>The card behind the perk that promises a random one. Within a round it is always the same building.</summary>
public static class GauntletRandomBuildableGrant
{
    public static GauntletDeckCard Roll(GauntletRunModel run)
    {
        GauntletDeckCard drop = new GauntletDropSystem(run).RollSingleDrop();
        return GauntletVariantRules.RollCard(drop.Key, GauntletEconomy.GetCardGrade(drop), GauntletSeeds.RandomBuildableVariant(run));
    }

    public static GauntletDeckCard Grant(GauntletRunModel run)
    {
        GauntletDeckCard card = Roll(run);
        GauntletDeckManager.AddCard(run, card);
        return card;
    }
}
