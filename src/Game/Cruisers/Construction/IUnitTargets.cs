using Ironwake.Buildables;

namespace Ironwake.Cruisers.Construction;

/// <summary>A cruiser's living units as targets. Detectors walk these lists many times a second, by index.</summary>
public interface IUnitTargets
{
    IReadOnlyList<ITarget> Ships { get; }

    IReadOnlyList<ITarget> Aircraft { get; }

    IReadOnlyList<ITarget> ShipsAndAircraft { get; }
}
