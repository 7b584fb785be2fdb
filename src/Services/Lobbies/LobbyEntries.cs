using Ironwake.Online;

namespace Ironwake.Services.Lobbies;

/// <summary>What may stand in a lobby, and who sees what of it.</summary>
internal static class LobbyEntries
{
    private const int MaxEntries = 8;
    private const int LongestValue = 128;

    public static bool HasMember(this Lobby lobby, string player) => lobby.Players.Exists(member => member.Id == player);

    /// <summary>Sets the entries that have a value, and removes those that have none.</summary>
    public static LobbyData Apply(this LobbyData data, LobbyData? changes)
    {
        foreach ((string key, DataEntry entry) in changes ?? [])
        {
            Refusal.UnlessName(key, "An entry's key");
            RefuseUnfit(entry.Value);
            Refusal.Unless(Enum.IsDefined(entry.Visibility), "There is no such visibility.");
            Refusal.Unless(entry.Index is null or >= LobbyField.String1 and <= LobbyField.Number2, "There is no such index slot.");
            if (entry.Value is null)
                data.Remove(key);
            else
                data[key] = entry;
        }

        Refusal.Unless(data.Count <= MaxEntries, $"There are at most {MaxEntries} entries.");
        return data;
    }

    /// <summary>Other players' games write these values into their logs, and so to their terminals.</summary>
    public static void RefuseUnfit(string? value) => Refusal.Unless(
        value is null || value.Length <= LongestValue && !value.Any(char.IsControl), $"A value has at most {LongestValue} printable characters.");

    /// <summary>What somebody who is no member may know.</summary>
    public static Lobby ForStrangers(this Lobby lobby) => lobby with
    {
        LobbyCode = null,
        Data = OnlyPublic(lobby.Data),
        Players = [.. lobby.Players.Select(member => new LobbyPlayer { Id = member.Id, Data = OnlyPublic(member.Data) })],
    };

    private static LobbyData OnlyPublic(LobbyData data)
    {
        LobbyData shown = [];
        foreach ((string key, DataEntry entry) in data.Where(pair => pair.Value.Visibility == EntryVisibility.Public))
            shown.Add(key, entry);
        return shown;
    }
}
