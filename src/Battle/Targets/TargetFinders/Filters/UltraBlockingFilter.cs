using Ironwake.Buildables;
using Ironwake.Buildables.Units;

namespace Ironwake.Targets.TargetFinders.Filters;

/// <summary>Matches the friends that a ship has to wait for: ultra ships wait only for each other.</summary>
public sealed class UltraBlockingFilter(bool parentIsUltra) : TargetFilter
{
    public override bool IsMatch(ITarget target) =>
        !parentIsUltra || target is { TargetType: not TargetType.Ships } or IUnit { IsUltra: true };
}
