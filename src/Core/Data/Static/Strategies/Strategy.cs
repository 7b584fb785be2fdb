using Ironwake.Data.Models.PrefabKeys;

namespace Ironwake.Data.Static.Strategies;

/// <summary>
/// What the computer opponent builds, and in which order. A battle changes the strategy that it is given, so the
/// tables only ever hand out copies.
/// </summary>
public sealed class Strategy
{
    /// <param name="baseStrategy">The order in which to build. Missing keys wait for what the requests become.</param>
    /// <param name="offensives">The attacks, the most urgent first.</param>
    /// <param name="additionalUltraBans">Ultra buildings that this opponent never builds.</param>
    public Strategy(
        IEnumerable<BuildingKey?> baseStrategy,
        IEnumerable<OffensiveRequest> offensives,
        IReadOnlyList<BuildingKey>? additionalUltraBans = null)
    {
        BaseStrategy = [.. baseStrategy];
        Offensives = [.. offensives];
        AdditionalUltraBans = additionalUltraBans ?? [];
    }

    public Strategy(Strategy strategyToCopy)
        : this(
            strategyToCopy.BaseStrategy,
            strategyToCopy.Offensives.Select(request => new OffensiveRequest(request)),
            strategyToCopy.AdditionalUltraBans)
    {
    }

    public List<BuildingKey?> BaseStrategy { get; }

    public IReadOnlyList<OffensiveRequest> Offensives { get; }

    public IReadOnlyList<BuildingKey> AdditionalUltraBans { get; }
}
