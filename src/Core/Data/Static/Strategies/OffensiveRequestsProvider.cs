namespace Ironwake.Data.Static.Strategies;

/// <summary>The attacks that opponents of skirmishes choose from, by their style.</summary>
public static class OffensiveRequestsProvider
{
    /// <summary>New requests for each way to attack in a style.</summary>
    /// <param name="withUltras">Whether ways that need ultra buildings are among them.</param>
    public static IReadOnlyList<OffensiveRequest[]> GetRequests(StrategyType style, bool withUltras) =>
    [
        .. StaticBuildOrders.GetSkirmishAttacks(style)
            .Where(requests => withUltras || requests.All(request => request.Type != OffensiveType.Ultras))
            .Select(requests => requests.Select(request => new OffensiveRequest(request)).ToArray()),
    ];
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

    /// <summary>Reads a text such as "navalLow", or gives nothing.</summary>
    public static OffensiveRequest? Parse(string text)
    {
        foreach (OffensiveFocus focus in Enum.GetValues<OffensiveFocus>())
        {
            if (text.EndsWith(focus.ToString(), StringComparison.Ordinal)
                && Enum.TryParse(text[..^focus.ToString().Length], ignoreCase: true, out OffensiveType type))
            {
                return new OffensiveRequest(type, focus);
            }
        }

        return null;
    }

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
