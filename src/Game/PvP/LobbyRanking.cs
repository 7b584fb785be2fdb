using System.Globalization;
using Ironwake.Engine;
using Ironwake.Online;
using Ironwake.PvP.Lobbies;

namespace Ironwake.PvP;

/// <summary>Which of the lobbies of one search can be joined, and in which order to try them.</summary>
/// <param name="regions">How far this device is from each relay.</param>
/// <param name="storedJoinCode">The relay that was joined last. Its lobby is stale, or has refused this player.</param>
internal sealed class LobbyRanking(IReadOnlyList<RegionResult> regions, string storedJoinCode)
{
    private readonly int[] _skips = new int[Enum.GetValues<Skip>().Length];

    private enum Skip
    {
        MissingData,
        BadLatency,
        StaleJoinCode,
        EmptyRelay,
        EmptyRegion,
        RegionMismatch,
        HostLatencyZero,
    }

    public string RegionNames => string.Join(", ", regions.Select(result => result.Region));

    /// <summary>How many lobbies were skipped for each reason.</summary>
    public string Histogram =>
        string.Join(' ', Enum.GetValues<Skip>().Select(skip => $"{char.ToLowerInvariant($"{skip}"[0])}{$"{skip}"[1..]}={_skips[(int)skip]}"));

    /// <summary>Those in the chosen arena first, then the nearest. Equals keep their order.</summary>
    /// <returns>Each with the latency from here to its host, in milliseconds.</returns>
    public List<(Lobby Lobby, int TotalLatency)> Rank(IReadOnlyList<Lobby> lobbies, string selectedMap, int latencyLimit)
    {
        List<(Lobby Lobby, long Latency)> candidates = [];
        foreach (Lobby lobby in lobbies)
        {
            if (Screen(lobby) is { } latency)
                candidates.Add((lobby, latency));
        }

        Log.Information($"PVP_DIAG: {candidates.Count}/{lobbies.Count} lobbies passed initial validation");
        foreach ((Lobby lobby, long latency) in candidates.Where(candidate => candidate.Latency > latencyLimit))
            Log.Warning($"PVP_DIAG: SKIP lobby {CodeOf(lobby)} - TotalLatency {latency}ms exceeds limit {latencyLimit}ms");

        List<(Lobby, int)> ranked =
        [
            .. candidates.Where(candidate => candidate.Latency <= latencyLimit)
                .OrderBy(candidate => candidate.Lobby.GetValue(LobbyKeys.GameMap) != selectedMap)
                .ThenBy(candidate => candidate.Latency)
                .Select(candidate => (candidate.Lobby, (int)candidate.Latency)),
        ];
        Log.Information($"PVP_DIAG: {ranked.Count} lobbies within latency limit ({latencyLimit}ms)");
        return ranked;
    }

    public static string CodeOf(Lobby lobby) => lobby.LobbyCode ?? "null";

    /// <summary>The total latency of a lobby that is fit to be joined. It is wide, since a stranger names a part of it.</summary>
    private long? Screen(Lobby lobby)
    {
        if (lobby.Data.Count == 0)
            return Drop(lobby, Skip.MissingData, "Missing data payload");

        (string? relayCode, string? region, string? latency) =
            (lobby.GetValue(LobbyKeys.RelayJoinCode), lobby.GetValue(LobbyKeys.Region), lobby.GetValue(LobbyKeys.Latency));
        Log.Information($"PVP_DIAG: Evaluating lobby {CodeOf(lobby)} (ID:{lobby.Id}) - Region:{region ?? "null"}, RelayCode:{relayCode ?? "null"}");
        if (!int.TryParse(latency, CultureInfo.InvariantCulture, out int hostLatency))
            return Drop(lobby, Skip.BadLatency, $"Missing or invalid Latency data (raw: {latency ?? "null"})");
        if (relayCode == storedJoinCode)
            return Drop(lobby, Skip.StaleJoinCode, "RelayJoinCode matches stored JOINCODE (stale PlayerPrefs?)");
        if (string.IsNullOrEmpty(relayCode))
            return Drop(lobby, Skip.EmptyRelay, "Empty RelayJoinCode");
        if (string.IsNullOrEmpty(region))
            return Drop(lobby, Skip.EmptyRegion, "Empty Region");
        if (regions.FirstOrDefault(result => result.Region == region) is not { } own)
            return Drop(lobby, Skip.RegionMismatch, $"Host region '{region}' not in client QoS regions [{RegionNames}]");
        if (hostLatency <= 0)
            return Drop(lobby, Skip.HostLatencyZero, $"Invalid hostLatency: {hostLatency}");

        Log.Information($"PVP_DIAG: VALID lobby {CodeOf(lobby)} - HostLatency:{hostLatency}ms, Region:{region}");
        return (long)own.AverageLatencyMs + hostLatency;
    }

    private long? Drop(Lobby lobby, Skip skip, string why)
    {
        _skips[(int)skip]++;
        Log.Warning($"PVP_DIAG: SKIP lobby {CodeOf(lobby)} - {why}");
        return null;
    }
}
