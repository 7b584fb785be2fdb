using Ironwake.Buildables;
using Ironwake.Buildables.Variants;

namespace Ironwake.Targets.TargetFinders.Filters;

/// <summary>The base of filters, none of which cares for variants.</summary>
public abstract class TargetFilter : ITargetFilter
{
    public virtual TargetGroups RuledOut => TargetGroups.None;

    public abstract bool IsMatch(ITarget target);

    public bool IsMatch(ITarget target, VariantPrefab? variant) => IsMatch(target);
}
