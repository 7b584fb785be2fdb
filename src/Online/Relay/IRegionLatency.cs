namespace Ironwake.Online;

/// <summary>Measures how far away the relays are.</summary>
public interface IRegionLatency
{
    const string RelayService = "relay";

    /// <summary>The regions that answered, of those asked for, nearest first.</summary>
    /// <param name="service"><see cref="RelayService"/>.</param>
    Task<List<RegionResult>> Measure(string service, IReadOnlyList<string>? regions = null);
}

/// <summary>How far away a region is.</summary>
/// <param name="AverageLatencyMs">There and back; at least 1.</param>
public sealed record RegionResult(string Region, int AverageLatencyMs);
