using Ironwake.Buildables;

namespace Ironwake.Cruisers.Construction;

/// <summary>A cruiser's living units as targets.</summary>
public interface IUnitTargets
{
    IReadOnlyCollection<ITarget> Ships { get; }

    IReadOnlyCollection<ITarget> Aircraft { get; }

    IReadOnlyCollection<ITarget> ShipsAndAircraft { get; }
}
