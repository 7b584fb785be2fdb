namespace Ironwake.Online;

/// <summary>How far away a region is.</summary>
/// <param name="AverageLatencyMs">There and back; at least 1.</param>
public sealed record RegionResult(string Region, int AverageLatencyMs);
