using Ironwake.Buildables;

namespace Ironwake.Targets.TargetTrackers.Ranking;

/// <summary>Ranks a target by its value, and by what it can shoot at.</summary>
public abstract class BaseTargetRanker : ITargetRanker
{
    /// <summary>What one step of a target's value counts.</summary>
    public const int TARGET_VALUE_MULTIPLIER = 10;

    /// <summary>What it adds to a target's rank that it can shoot at the given type.</summary>
    protected abstract int GetAttackCapabilityBonus(TargetType attackCapability);

    public int RankTarget(ITarget target)
    {
        int rank = (int)target.TargetValue * TARGET_VALUE_MULTIPLIER;
        IReadOnlyList<TargetType> attackCapabilities = target.AttackCapabilities;
        for (int i = 0; i < attackCapabilities.Count; i++)
            rank += GetAttackCapabilityBonus(attackCapabilities[i]);
        return rank;
    }
}
