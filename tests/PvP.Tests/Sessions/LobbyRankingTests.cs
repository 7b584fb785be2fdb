using Ironwake.Online;
using Ironwake.PvP.Lobbies;

namespace Ironwake.PvP.Tests.Sessions;

public sealed class LobbyRankingTests
{
    private readonly LobbyRanking _ranking = new([new RegionResult("near", 20), new RegionResult("far", 200)], storedJoinCode: "STALE");

    [Fact]
    public void TheChosenArenaComesFirstThenTheNearestWithinTheLimit()
    {
        Lobby[] lobbies =
        [
            Listed("other arena", "5", map: "1"), Listed("at the limit", "100", "far"), Listed("beyond it", "101", "far"),
            Listed("first of two", "30"), Listed("second of two", "30"), Listed("overflow", $"{int.MaxValue}"),
        ];

        Assert.Equal(
            [("first of two", 50), ("second of two", 50), ("at the limit", 300), ("other arena", 25)],
            _ranking.Rank(lobbies, selectedMap: "0", latencyLimit: 300).Select(entry => (entry.Lobby.Id, entry.TotalLatency)));
    }

    [Theory]
    [InlineData("soon", "near", null, "badLatency=1")]
    [InlineData("9", "near", "STALE", "staleJoinCode=1")]
    [InlineData("9", "near", null, "emptyRelay=1")]
    [InlineData("9", "", "CODE", "emptyRegion=1")]
    [InlineData("9", "moon", "CODE", "regionMismatch=1")]
    [InlineData("0", "near", "CODE", "hostLatencyZero=1")]
    public void ALobbyThatCannotBeJoinedIsCounted(string latency, string region, string? relay, string counted)
    {
        Assert.Empty(_ranking.Rank([Listed("unfit", latency, region, relay)], selectedMap: "0", latencyLimit: 300));
        Assert.Contains(counted, _ranking.Histogram);
    }

    [Fact]
    public void TheGradeFallsEveryFiftyMilliseconds() =>
        Assert.Equal("HIGH MID MID LOW LOW DEAD DEAD", string.Join(' ', new[] { 49, 50, 99, 100, 149, 150, 900 }.Select(PvPBootManager.GradeLatency)));

    private static Lobby Listed(string id, string latency, string region = "near", string? relay = "CODE", string map = "0") => new()
    {
        Id = id,
        HostId = "host",
        Data = { [LobbyKeys.Latency] = new(latency), [LobbyKeys.Region] = new(region), [LobbyKeys.RelayJoinCode] = new(relay), [LobbyKeys.GameMap] = new(map) },
    };
}
