using Ironwake.Data.Models.Gauntlet;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Utils;
using static Ironwake.Data.Static.StaticPrefabKeys;

namespace Ironwake.Gauntlet;

/// <summary>Rolls the building cards that come from no crate. Two systems of one round roll the same.</summary>
public sealed class GauntletDropSystem(GauntletRunModel run)
{
    private const int ClusterSize = 3;
    private const int LegendaryBossDropsFromRound = 30;

    private static readonly BuildingKey[] Threats =
        [Buildings.ShipTurret, Buildings.AirTurret, Buildings.Mortar, Buildings.SamSite, Buildings.ShieldGenerator, Buildings.Artillery];

    private readonly SeededRandom _random = GauntletSeeds.Drops(run);

    public bool ShieldGuaranteed { get; private set; }

    /// <summary>The next drop is a shield generator, unless the deck has one.</summary>
    public void EnsureShieldBeforeBoss() => ShieldGuaranteed = true;

    public GauntletDeckCard RollSingleDrop() => RollAtLeast(GauntletGrade.Common);

    public IReadOnlyList<GauntletDeckCard> RollDropCluster(bool isFreightAircraft)
    {
        GauntletGrade floor = isFreightAircraft ? GauntletRarityRoller.GetFreightClusterFloor(run.Round) : GauntletRarityRoller.GetClusterFloor(run.Round);
        return [.. Enumerable.Repeat(floor, ClusterSize).Select(RollAtLeast)];
    }

    public GauntletDeckCard RollBossDrop() =>
        run.Round < LegendaryBossDropsFromRound ? RollAtLeast(GauntletGrade.Rare) : RollBuildableForGrade(GauntletGrade.Legendary);

    public GauntletDeckCard RollBuildableForGrade(GauntletGrade grade)
    {
        if (!ShieldGuaranteed || GauntletDeckManager.HasBuilding(run, Buildings.ShieldGenerator))
            return GauntletVariantRules.RollCard(_random.Pick(Threats), grade, _random);

        ShieldGuaranteed = false;
        return new GauntletDeckCard(Buildings.ShieldGenerator);
    }

    private GauntletDeckCard RollAtLeast(GauntletGrade floor) => RollBuildableForGrade(GauntletRarityRoller.RollGrade(run.Round, _random, floor));
}

/// <summary>The card behind the perk that promises a random one. Within a round it is always the same building.</summary>
public static class GauntletRandomBuildableGrant
{
    public static GauntletDeckCard Roll(GauntletRunModel run)
    {
        GauntletDeckCard drop = new GauntletDropSystem(run).RollSingleDrop();
        return GauntletVariantRules.RollCard(drop.Key, GauntletVariantRules.GetGrade(drop.Variant), GauntletSeeds.RandomBuildableVariant(run));
    }

    public static GauntletDeckCard Grant(GauntletRunModel run)
    {
        GauntletDeckCard card = Roll(run);
        GauntletDeckManager.AddCard(run, card);
        return card;
    }
}
