using Ironwake.Buildables;

namespace Ironwake.Targets.TargetFinders.Filters;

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
