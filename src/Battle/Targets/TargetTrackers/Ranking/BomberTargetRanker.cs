using Ironwake.Buildables;

namespace Ironwake.Targets.TargetTrackers.Ranking;

/// <summary>Puts first what can shoot bombers down, then what threatens their cruiser.</summary>
public sealed class BomberTargetRanker : BaseTargetRanker
{
    public const int ANTI_AIR_BONUS = 60;
    public const int ANTI_CRUISER_BONUS = 30;

    protected override int GetAttackCapabilityBonus(TargetType attackCapability) => attackCapability switch
    {
        TargetType.Aircraft => ANTI_AIR_BONUS,
        TargetType.Cruiser => ANTI_CRUISER_BONUS,
        _ => 0,
    };
}
