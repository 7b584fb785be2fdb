using Ironwake.Buildables;

namespace Ironwake.Targets.TargetTrackers.Ranking;

/// <summary>Says how much a target is wanted; more is better.</summary>
public interface ITargetRanker
{
    int RankTarget(ITarget target);
}
