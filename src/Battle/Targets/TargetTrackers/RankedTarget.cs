using Ironwake.Buildables;

namespace Ironwake.Targets.TargetTrackers;

/// <summary>A target with how much it is wanted.</summary>
public sealed record RankedTarget(ITarget Target, int Rank);
