using Ironwake.Buildables;

namespace Ironwake.Targets.TargetFinders.Filters;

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
