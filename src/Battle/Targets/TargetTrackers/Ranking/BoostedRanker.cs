using Ironwake.Buildables;

namespace Ironwake.Targets.TargetTrackers.Ranking;

/// <summary>Ranks like another ranker, but puts its targets before those of others.</summary>
public sealed class BoostedRanker(ITargetRanker baseRanker, int rankBoost) : ITargetRanker
{
    public int RankTarget(ITarget target) => baseRanker.RankTarget(target) + rankBoost;
}
