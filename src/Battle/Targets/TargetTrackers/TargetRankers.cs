using Ironwake.Buildables;

namespace Ironwake.Targets.TargetTrackers;

/// <summary>Says how much a target is wanted; more is better.</summary>
public interface ITargetRanker
{
    int RankTarget(ITarget target);
}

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

/// <summary>Puts first what threatens the own cruiser.</summary>
public sealed class OffensiveBuildableTargetRanker : BaseTargetRanker
{
    public const int ANTI_CRUISER_BONUS = 30;

    protected override int GetAttackCapabilityBonus(TargetType attackCapability) =>
        attackCapability == TargetType.Cruiser ? ANTI_CRUISER_BONUS : 0;
}

/// <summary>Puts first what can shoot at ships.</summary>
public sealed class ShipTargetRanker : BaseTargetRanker
{
    public const int ANTI_SHIP_BONUS = 30;

    protected override int GetAttackCapabilityBonus(TargetType attackCapability) =>
        attackCapability == TargetType.Ships ? ANTI_SHIP_BONUS : 0;
}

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

/// <summary>Wants all targets alike, so the first that is found stays first.</summary>
public sealed class EqualTargetRanker : ITargetRanker
{
    public int RankTarget(ITarget target) => 1;
}

/// <summary>Ranks like another ranker, but puts its targets before those of others.</summary>
public sealed class BoostedRanker(ITargetRanker baseRanker, int rankBoost) : ITargetRanker
{
    public int RankTarget(ITarget target) => baseRanker.RankTarget(target) + rankBoost;
}

/// <summary>The rankers that all weapons of a battle share.</summary>
public sealed class TargetRankerFactory
{
    public ITargetRanker EqualTargetRanker { get; } = new EqualTargetRanker();

    public ITargetRanker ShipTargetRanker { get; } = new ShipTargetRanker();

    public ITargetRanker OffensiveBuildableTargetRanker { get; } = new OffensiveBuildableTargetRanker();

    public ITargetRanker CreateBoostedRanker(ITargetRanker baseRanker, int rankBoost) => new BoostedRanker(baseRanker, rankBoost);
}
