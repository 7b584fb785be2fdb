using Ironwake.Data.Static.Strategies.Helper;
using static Ironwake.Data.Static.Strategies.Requests.OffensiveRequests;

namespace Ironwake.Data.Static.Strategies.Requests;

/// <summary>The attacks that opponents of skirmishes choose from, by their style.</summary>
public static class OffensiveRequestsProvider
{
    /// <summary>Offensive buildings first, then a bit of everything.</summary>
    private static IReadOnlyList<OffensiveRequest[]> Balanced =>
    [
        [NavalLow, BuildingsHigh],
        [BuildingsLow, UltrasHigh, AirHigh],
        [BuildingsLow, AirHigh, NavalLow],
        [BuildingsLow, NavalHigh, AirLow],
        [BuildingsLow, NavalLow],
        [BuildingsLow, AirLow, UltrasLow],
        [BuildingsLow, NavalLow, BuildingsHigh],
        [BuildingsLow, AirLow, BuildingsHigh],
    ];

    /// <summary>Early attacks with whatever is quick to build.</summary>
    private static IReadOnlyList<OffensiveRequest[]> Rush =>
    [
        [NavalLow, AirLow, BuildingsLow, UltrasLow],
        [AirLow, NavalLow, BuildingsLow, UltrasLow],
        [NavalLow, BuildingsLow, AirLow],
        [AirLow, BuildingsLow, NavalLow],
        [AirHigh, NavalLow, BuildingsHigh],
        [NavalHigh, AirLow, BuildingsHigh],
    ];

    /// <summary>Few attacks until the ultra buildings stand.</summary>
    private static IReadOnlyList<OffensiveRequest[]> Boom =>
    [
        [UltrasHigh, BuildingsLow, NavalLow],
        [UltrasLow, NavalLow, BuildingsHigh],
        [UltrasLow, BuildingsLow, UltrasHigh, NavalLow],
        [UltrasLow, AirHigh, NavalLow],
        [UltrasLow, NavalLow, UltrasHigh],
        [NavalLow, BuildingsHigh, AirLow],
    ];

    /// <summary>New requests for each way to attack in a style.</summary>
    /// <param name="withUltras">Whether ways that need ultra buildings are among them.</param>
    public static IReadOnlyList<OffensiveRequest[]> GetRequests(StrategyType style, bool withUltras)
    {
        IReadOnlyList<OffensiveRequest[]> all = style switch
        {
            StrategyType.Balanced => Balanced,
            StrategyType.Rush => Rush,
            StrategyType.Boom => Boom,
            _ => throw new InvalidOperationException($"Unknown strategy type: {style}"),
        };
        return withUltras
            ? all
            : [.. all.Where(requests => requests.All(request => request.Type != OffensiveType.Ultras))];
    }
}
