using Ironwake.Buildables;

namespace Ironwake.Targets.TargetFinders.Filters;

/// <summary>Matches the one target that it was handed last.</summary>
public sealed class ExactMatchTargetFilter : TargetFilter, IExactMatchTargetFilter
{
    public ITarget? Target { get; set; }

    public override bool IsMatch(ITarget target) => ReferenceEquals(target, Target);
}
