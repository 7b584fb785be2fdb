namespace Ironwake.Online;

/// <summary>Measures how far away the relays are.</summary>
public interface IRegionLatency
{
    const string RelayService = "relay";

    /// <summary>The regions that answered, of those asked for, nearest first.</summary>
    /// <param name="service"><see cref="RelayService"/>.</param>
    Task<List<RegionResult>> Measure(string service, IReadOnlyList<string>? regions = null);
}
