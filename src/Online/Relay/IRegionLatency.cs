namespace Ironwake.Online;

/// <summary>Measures how far away the relays are.</summary>
public interface IRegionLatency
{
    /// <summary>The regions that answered, of those asked for, nearest first.</summary>
    /// <param name="service">"relay".</param>
    Task<List<RegionResult>> Measure(string service, IReadOnlyList<string>? regions = null);
}
