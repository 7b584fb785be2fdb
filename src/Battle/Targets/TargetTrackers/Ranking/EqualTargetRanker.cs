using Ironwake.Buildables;

namespace Ironwake.Targets.TargetTrackers.Ranking;

/// <summary>Wants all targets alike, so the first that is found stays first.</summary>
public sealed class EqualTargetRanker : ITargetRanker
{
    public int RankTarget(ITarget target) => 1;
}
