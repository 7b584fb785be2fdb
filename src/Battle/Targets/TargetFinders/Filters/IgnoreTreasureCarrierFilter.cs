using Ironwake.Buildables;
using Ironwake.Gauntlet;

namespace Ironwake.Targets.TargetFinders.Filters;

/// <summary>Matches everything but the units that carry treasure.</summary>
public sealed class IgnoreTreasureCarrierFilter : TargetFilter
{
    public override bool IsMatch(ITarget target) => target is not IGauntletTreasureCarrier;
}
