using System.Globalization;
using Ironwake.Online;

namespace Ironwake.Services.Lobbies;

/// <summary>Filters and sorts lobbies by what strangers may know of them.</summary>
internal static class LobbySearch
{
    private const int MaxTerms = 8;

    /// <summary>The lobbies that pass, in the orders given, and the oldest first where those leave it open.</summary>
    public static IEnumerable<Lobby> Search(this IEnumerable<Lobby> lobbies, IReadOnlyList<LobbyFilter>? filters, IReadOnlyList<LobbyOrder>? orders)
    {
        (filters, orders) = (filters ?? [], orders ?? []);
        Refusal.Unless(filters.Count <= MaxTerms && orders.Count <= MaxTerms, $"A query has at most {MaxTerms} filters and as many orders.");
        Refusal.Unless(
            filters.All(filter => Enum.IsDefined(filter.Field) && Enum.IsDefined(filter.Operator) && Parse(filter.Field, filter.Value) is not null)
            && orders.All(order => Enum.IsDefined(order.Field)),
            "A filter or an order can't be understood.");

        IEnumerable<Lobby> found = lobbies.Where(lobby => filters.All(filter => Passes(lobby, filter))).OrderBy(lobby => lobby.Created);

        // Sorting keeps the order of equals, so the weakest key goes first.
        foreach (LobbyOrder order in orders.Reverse())
        {
            found = order.IsAscending
                ? found.OrderBy(lobby => GetValue(lobby, order.Field))
                : found.OrderByDescending(lobby => GetValue(lobby, order.Field));
        }

        return found;
    }

    private static bool Passes(Lobby lobby, LobbyFilter filter) =>
        GetValue(lobby, filter.Field)?.CompareTo(Parse(filter.Field, filter.Value)) is { } comparison && filter.Operator switch
        {
            FilterOperator.Equal => comparison == 0,
            FilterOperator.AtLeast => comparison >= 0,
            FilterOperator.AtMost => comparison <= 0,
            _ => throw new ArgumentOutOfRangeException(nameof(filter), filter.Operator, null),
        };

    /// <remarks>The time of creation counts in Unix milliseconds.</remarks>
    private static IComparable? GetValue(Lobby lobby, LobbyField field) => field switch
    {
        LobbyField.AvailableSlots => (double)lobby.AvailableSlots,
        LobbyField.Created => (double)lobby.Created.ToUnixTimeMilliseconds(),
        _ => Parse(field, lobby.Data.Values.FirstOrDefault(entry => entry.Index == field && entry.Visibility == EntryVisibility.Public)?.Value),
    };

    private static IComparable? Parse(LobbyField field, string? text) => field switch
    {
        LobbyField.String1 or LobbyField.String2 or LobbyField.String3 => text,
        _ => double.TryParse(text, CultureInfo.InvariantCulture, out double number) ? number : null,
    };
}
