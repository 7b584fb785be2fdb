using Ironwake.Data.Models.Gauntlet;
using Ironwake.Utils;

namespace Ironwake.Gauntlet;

/// <summary>
/// The streams of chance of a run. Each call begins its stream anew from the run's seed and round, so a round that is
/// entered again offers the same. Never share a stream or reorder its draws: stored runs would change.
/// </summary>
public static class GauntletSeeds
{
    private const int LootStride = 9091;
    private const int CountStride = 17;

    /// <summary>The seed of a new run.</summary>
    public static int FromClock() => Environment.TickCount;

    public static SeededRandom PerkOffers(GauntletRunModel run) => Stream(run, 333);

    public static SeededRandom ShopOffers(GauntletRunModel run) => Stream(run, 5150);

    /// <summary>Shuffles the cards behind the hand.</summary>
    public static SeededRandom RoundStart(GauntletRunModel run) => Stream(run, 4242);

    public static SeededRandom BossHull(GauntletRunModel run) => Stream(run, 1);

    public static SeededRandom SpawnPlaces(GauntletRunModel run) => Stream(run, 17);

    public static SeededRandom SpawnChoices(GauntletRunModel run) => Stream(run, 31);

    public static SeededRandom PreBossLoot(GauntletRunModel run) => Stream(run, LootStride);

    /// <param name="numOfEarlierTreasures">In this battle.</param>
    public static SeededRandom TreasureLoot(GauntletRunModel run, int numOfEarlierTreasures) =>
        Stream(run, LootStride, (numOfEarlierTreasures + 1) * CountStride);

    public static SeededRandom Drops(GauntletRunModel run) => Stream(run, 7777);

    public static SeededRandom RandomBuildableVariant(GauntletRunModel run) => Stream(run, 4243, run.Deck.Count * CountStride);

    private static SeededRandom Stream(GauntletRunModel run, int stride, int offset = 0) => new(unchecked(run.Seed + run.Round * stride + offset));
}
