using Ironwake.Buildables;
using Ironwake.Buildables.Units;
using Ironwake.Cruisers;
using Ironwake.Gauntlet;
using Ironwake.Targets.TargetProcessors;
using Ironwake.Utils;

namespace Ironwake.Targets.TargetFinders;

/// <summary>Tells which targets count.</summary>
public interface ITargetFilter : IFilter<ITarget>
{
    /// <summary>No target in any of these groups ever matches.</summary>
    TargetGroups RuledOut { get; }
}

/// <summary>The base of filters.</summary>
public abstract class TargetFilter : ITargetFilter
{
    public virtual TargetGroups RuledOut => TargetGroups.None;

    public abstract bool IsMatch(ITarget target);
}

/// <summary>Gives every target the same answer.</summary>
public sealed class DummyTargetFilter(bool isMatchResult) : TargetFilter
{
    public override bool IsMatch(ITarget target) => isMatchResult;
}

/// <summary>Matches the targets of one side.</summary>
public class FactionTargetFilter(Faction factionToDetect) : TargetFilter
{
    public override TargetGroups RuledOut => TargetGroups.AllSidesBut(factionToDetect);

    public override bool IsMatch(ITarget target) => MatchesFaction(target);

    /// <summary>Whether the side is right, whatever else a narrower filter asks for.</summary>
    public bool MatchesFaction(ITarget target) => target.Faction == factionToDetect;
}

/// <summary>Matches the targets of one side that are of certain types.</summary>
public sealed class FactionAndTargetTypeFilter : FactionTargetFilter
{
    private readonly IReadOnlyList<TargetType> _targetTypes;

    public FactionAndTargetTypeFilter(Faction factionToDetect, IReadOnlyList<TargetType> targetTypes) : base(factionToDetect) =>
        _targetTypes = GauntletTargeting.ExpandSurfaceCapabilities(targetTypes);

    public override TargetGroups RuledOut => base.RuledOut | TargetGroups.AllTypesBut(_targetTypes);

    public override bool IsMatch(ITarget target) => MatchesFaction(target) && HasType(target.TargetType);

    private bool HasType(TargetType type)
    {
        for (int i = 0; i < _targetTypes.Count; i++)
        {
            if (_targetTypes[i] == type)
                return true;
        }

        return false;
    }
}

/// <summary>A filter for the very target that it is handed.</summary>
public interface IExactMatchTargetFilter : ITargetFilter, ITargetConsumer;

/// <summary>Matches the one target that it was handed last.</summary>
public sealed class ExactMatchTargetFilter : TargetFilter, IExactMatchTargetFilter
{
    public ITarget? Target { get; set; }

    public override bool IsMatch(ITarget target) => ReferenceEquals(target, Target);
}

/// <summary>Matches a cruiser, and the giant ship of which a boss's cruiser is only the frame.</summary>
public sealed class CruiserFilter(ICruiser cruiser) : TargetFilter
{
    public override bool IsMatch(ITarget target) =>
        target == cruiser || target is IUnit { TargetType: TargetType.Cruiser } boss && boss.ParentCruiser == cruiser;
}

/// <summary>Matches every target that it was ever handed.</summary>
public sealed class MultipleExactMatchesTargetFilter : TargetFilter, IExactMatchTargetFilter
{
    private readonly HashSet<ITarget> _matches = [];

    public ITarget? Target
    {
        set
        {
            if (value is not null)
                _matches.Add(value);
        }
    }

    public override bool IsMatch(ITarget target) => _matches.Contains(target);
}

/// <summary>Matches what all of its filters match.</summary>
public sealed class CompositeTargetFilter(params ITargetFilter[] filters) : TargetFilter
{
    public override TargetGroups RuledOut { get; } = filters.Aggregate(TargetGroups.None, (all, filter) => all | filter.RuledOut);

    public override bool IsMatch(ITarget target)
    {
        foreach (ITargetFilter filter in filters)
        {
            if (!filter.IsMatch(target))
                return false;
        }

        return true;
    }
}

/// <summary>Matches what lies ahead of a unit.</summary>
public sealed class TargetInFrontFilter(IUnit source) : TargetFilter
{
    public override bool IsMatch(ITarget target) => source.FacingDirection switch
    {
        Direction.Right => target.Position.X > source.Position.X,
        Direction.Left => target.Position.X < source.Position.X,
        _ => false,
    };
}

/// <summary>Matches the friends that can be in a ship's way. An ultra ship pushes through smaller ones.</summary>
public sealed class UltraBlockingFilter(bool parentIsUltra) : TargetFilter
{
    public override bool IsMatch(ITarget target) =>
        !parentIsUltra || target is { TargetType: not TargetType.Ships } or IUnit { IsUltra: true };
}

/// <summary>Matches everything but the units that carry treasure.</summary>
public sealed class IgnoreTreasureCarrierFilter : TargetFilter
{
    public override bool IsMatch(ITarget target) => target is not IGauntletTreasureCarrier;
}

/// <summary>Tells what a projectile, a beam or a diving aircraft damages when it touches it.</summary>
public static class TargetHitRules
{
    public static bool CanDamage(ITargetFilter? filter, ITarget? target)
    {
        // What a shield protects can stick out of it. Shots fly on there, so that they wear the shield down.
        if (filter is null || target is null || target.IsDestroyed || target.IsBuildingImmune)
            return false;

        // An enemy shield stops every weapon, whatever that is made to hit.
        return target.IsShield && filter is FactionTargetFilter factionFilter
            ? factionFilter.MatchesFaction(target)
            : filter.IsMatch(target);
    }

    /// <summary>False for what can't be hurt before it is complete.</summary>
    public static bool IsWorthAShot(ITarget target) => target is not IBuildable { IsImmuneUntilComplete: true };
}
