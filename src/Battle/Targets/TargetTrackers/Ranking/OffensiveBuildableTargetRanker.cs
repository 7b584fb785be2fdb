/*
 * Adds 30 to a target's rank for each Cruiser entry in its attack capabilities, as much as three
 * steps of value.
 */
using Ironwake.Buildables;

namespace Ironwake.Targets.TargetTrackers.Ranking;

/// <summary>Puts first what threatens the own cruiser.</summary>
public sealed class OffensiveBuildableTargetRanker : BaseTargetRanker
{
    public const int ANTI_CRUISER_BONUS = 30;

    protected override int GetAttackCapabilityBonus(TargetType attackCapability) =>
        attackCapability == TargetType.Cruiser ? ANTI_CRUISER_BONUS : 0;
}
