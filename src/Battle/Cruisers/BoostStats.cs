using Ironwake.Buildables.Boost;

namespace Ironwake.Cruisers;

/// <summary>A boost that a hull grants to its whole side.</summary>
/// <param name="BoostAmount">The factor; 1 changes nothing.</param>
public sealed record BoostStats(BoostType BoostType, float BoostAmount = 1);
