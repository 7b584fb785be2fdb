using Ironwake.Buildables;

namespace Ironwake.Targets.TargetFinders.Filters;

/// <summary>Gives every target the same answer.</summary>
public sealed class DummyTargetFilter(bool isMatchResult) : TargetFilter
{
    public override bool IsMatch(ITarget target) => isMatchResult;
}
