using Ironwake.Targets.TargetDetectors;

namespace Ironwake.Cruisers.Construction;

/// <summary>A cruiser's living units as targets.</summary>
public interface IUnitTargets
{
    TargetList Ships { get; }

    TargetList Aircraft { get; }

    TargetList ShipsAndAircraft { get; }
}
