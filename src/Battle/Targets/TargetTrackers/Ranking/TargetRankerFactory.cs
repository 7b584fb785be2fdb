/*
 * Keeps single instances of three rankers, which hold no state and so can be shared, while each
 * boosted ranker is made anew around its base.
 */
namespace Ironwake.Targets.TargetTrackers.Ranking;

/// <summary>The rankers that all weapons of a battle share.</summary>
public sealed class TargetRankerFactory
{
    public ITargetRanker EqualTargetRanker { get; } = new EqualTargetRanker();

    public ITargetRanker ShipTargetRanker { get; } = new ShipTargetRanker();

    public ITargetRanker OffensiveBuildableTargetRanker { get; } = new OffensiveBuildableTargetRanker();

    public ITargetRanker CreateBoostedRanker(ITargetRanker baseRanker, int rankBoost) => new BoostedRanker(baseRanker, rankBoost);
}
