/*
 * Adds 30 for each Ships entry in a target's attack capabilities: value 2 ranks 50 with one, 20
 * without.
 */
using Ironwake.Buildables;

namespace Ironwake.Targets.TargetTrackers.Ranking;

/// <summary>Puts first what can shoot at ships.</summary>
public sealed class ShipTargetRanker : BaseTargetRanker
{
    public const int ANTI_SHIP_BONUS = 30;

    protected override int GetAttackCapabilityBonus(TargetType attackCapability) =>
        attackCapability == TargetType.Ships ? ANTI_SHIP_BONUS : 0;
}
