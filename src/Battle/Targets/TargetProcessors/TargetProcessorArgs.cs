using Ironwake.Buildables;
using Ironwake.Targets.Factories;

namespace Ironwake.Targets.TargetProcessors;

/// <summary>What a weapon says of itself when it asks for targets.</summary>
/// <param name="CruiserTargetFactories">Those of the weapon's own cruiser.</param>
/// <param name="TargetFactories">Those of the battle.</param>
/// <param name="AttackCapabilities">What the weapon can hit.</param>
/// <param name="MinRangeInM">What is nearer can't be hit; 0 for most weapons.</param>
/// <param name="ParentTarget">The turret or unit that carries the weapon.</param>
public sealed record TargetProcessorArgs(
    ICruiserTargetFactoriesProvider CruiserTargetFactories,
    TargetFactoriesProvider TargetFactories,
    Faction EnemyFaction,
    IReadOnlyList<TargetType> AttackCapabilities,
    float MaxRangeInM,
    float MinRangeInM,
    ITarget ParentTarget)
{
    /// <summary>Whether the weapon can shoot at a target where it is now, if that may differ from what its detector says.</summary>
    public Func<ITarget, bool>? IsInReach { get; init; }
}
