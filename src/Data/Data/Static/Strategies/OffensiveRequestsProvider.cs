using static Ironwake.Data.Static.Strategies.OffensiveRequests;

namespace Ironwake.Data.Static.Strategies;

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

/// <summary>Short names for new requests, for the tables of strategies.</summary>
internal static class OffensiveRequests
{
    public static OffensiveRequest AirLow => new(OffensiveType.Air, OffensiveFocus.Low);
    public static OffensiveRequest AirHigh => new(OffensiveType.Air, OffensiveFocus.High);
    public static OffensiveRequest NavalLow => new(OffensiveType.Naval, OffensiveFocus.Low);
    public static OffensiveRequest NavalHigh => new(OffensiveType.Naval, OffensiveFocus.High);
    public static OffensiveRequest BuildingsLow => new(OffensiveType.Buildings, OffensiveFocus.Low);
    public static OffensiveRequest BuildingsHigh => new(OffensiveType.Buildings, OffensiveFocus.High);
    public static OffensiveRequest UltrasLow => new(OffensiveType.Ultras, OffensiveFocus.Low);
    public static OffensiveRequest UltrasHigh => new(OffensiveType.Ultras, OffensiveFocus.High);
}

/// <summary>Asks for one kind of attack.</summary>
public sealed class OffensiveRequest(OffensiveType type, OffensiveFocus focus)
{
    public OffensiveRequest(OffensiveRequest requestToCopy)
        : this(requestToCopy.Type, requestToCopy.Focus) => NumOfSlotsToUse = requestToCopy.NumOfSlotsToUse;

    public OffensiveType Type { get; } = type;

    public OffensiveFocus Focus { get; } = focus;

    /// <summary>How many buildings the request becomes; set when the strategy turns into a build order.</summary>
    public int NumOfSlotsToUse { get; set; }

    public override string ToString() => $"{Type}/{Focus}, {NumOfSlotsToUse} slots";
}

/// <summary>What the computer opponent attacks with.</summary>
public enum OffensiveType
{
    /// <summary>Aircraft, by way of air factories.</summary>
    Air = 0,

    /// <summary>Ships, by way of naval factories.</summary>
    Naval = 1,

    /// <summary>Offensive buildings.</summary>
    Buildings = 2,

    /// <summary>Ultra buildings.</summary>
    Ultras = 3,
}

/// <summary>How many slots of its cruiser the opponent gives to one kind of attack.</summary>
public enum OffensiveFocus
{
    /// <summary>One at most, each time that slots are given out.</summary>
    Low = 0,

    /// <summary>Also a share of those left once every kind has one.</summary>
    High = 1,
}
