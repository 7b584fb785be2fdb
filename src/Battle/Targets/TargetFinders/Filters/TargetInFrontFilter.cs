using Ironwake.Buildables;
using Ironwake.Buildables.Units;

namespace Ironwake.Targets.TargetFinders.Filters;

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
