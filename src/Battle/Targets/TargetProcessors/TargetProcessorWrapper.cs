using Ironwake.Buildables;
using Ironwake.Engine;
using Ironwake.Utils;

namespace Ironwake.Targets.TargetProcessors;

/// <summary>
/// Stands in a weapon's template and decides how the weapon finds its targets. It builds the chain from detector to
/// processor, and releases every link that it has made.
/// </summary>
public abstract class TargetProcessorWrapper : SceneComponent, IManagedDisposable
{
    private readonly List<IManagedDisposable> _links = [];

    public abstract ITargetProcessor CreateTargetProcessor(TargetProcessorArgs args);

    public void DisposeManagedState()
    {
        // From the weapon's end, so that nobody is told of what the other links let go.
        for (int i = _links.Count - 1; i >= 0; i--)
            _links[i].DisposeManagedState();
        _links.Clear();
    }

    /// <summary>Takes a new link into the chain. Pass nothing that others use too.</summary>
    protected TLink Own<TLink>(TLink link) where TLink : IManagedDisposable
    {
        _links.Add(link);
        return link;
    }
}

/// <summary>What a weapon says of itself when it asks for targets.</summary>
/// <param name="CruiserTargetFactories">Those of the weapon's own cruiser.</param>
/// <param name="TargetFactories">Those of the battle.</param>
/// <param name="AttackCapabilities">What the weapon can hit.</param>
/// <param name="MinRangeInM">What is nearer can't be hit; 0 for most weapons.</param>
/// <param name="ParentTarget">The turret or unit that carries the weapon.</param>
public sealed record TargetProcessorArgs(
    CruiserTargetFactoriesProvider CruiserTargetFactories,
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

/// <summary>For weapons that only attack the enemy cruiser.</summary>
public sealed class StaticTargetProcessorWrapper : TargetProcessorWrapper
{
    public override ITargetProcessor CreateTargetProcessor(TargetProcessorArgs args) =>
        args.CruiserTargetFactories.ProcessorFactory.StaticTargetProcessor;
}

/// <summary>For weapons that reach the enemy's buildings from anywhere. All of a cruiser attack the same target.</summary>
public sealed class GlobalTargetProcessorWrapper : TargetProcessorWrapper
{
    public override ITargetProcessor CreateTargetProcessor(TargetProcessorArgs args) =>
        args.CruiserTargetFactories.ProcessorFactory.OffensiveBuildableTargetProcessor;
}
