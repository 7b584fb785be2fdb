using Ironwake.Engine;

namespace Ironwake.PvP.Lobbies;

/// <summary>
/// The strangers with whom no match has come about lately, in any public search. A server gives nobody many accounts at a
/// time, so whoever fills it with lobbies, or takes the place in those of others, and never plays spoils one search in a
/// while and not all.
/// </summary>
internal static class Prospects
{
    /// <summary>Then a failure is forgiven: the line may have been bad.</summary>
    private const float MemoryInS = 600;

    /// <summary>An honest stranger may have moved to another lobby, or have had a bad line, and is soon back.</summary>
    private const int MaxDisappointments = 2;

    /// <summary>The newest last, once for each lobby in which this player waited for them.</summary>
    private static readonly List<(string Player, string Lobby, float Time)> _awaited = [];

    private static float Now => GameHost.Current.Clock.RealTime;

    /// <param name="lobby">The one in which they may be awaited now, which has disappointed nobody yet.</param>
    public static int CountDisappointments(string player, string lobby) =>
        _awaited.Count(awaited => awaited.Player == player && awaited.Lobby != lobby && Now - awaited.Time < MemoryInS);

    public static bool IsHopeless(string player, string lobby) => CountDisappointments(player, lobby) >= MaxDisappointments;

    /// <summary>Waits for anybody but the hopeless, who would else never be forgiven.</summary>
    public static bool TryAwait(string player, string lobby)
    {
        if (IsHopeless(player, lobby))
            return false;

        // A host sees a guest in the lobby, and then lets them in.
        if (!_awaited.Exists(awaited => (awaited.Player, awaited.Lobby) == (player, lobby)))
            _awaited.Add((player, lobby, Now));
        return true;
    }

    /// <summary>The match with the newest begins, which makes up for all before.</summary>
    public static void Fulfil()
    {
        if (_awaited is [.., var opponent])
            _awaited.RemoveAll(awaited => awaited.Player == opponent.Player);
    }

    /// <summary>
    /// After a search in which at most one player turned up: those who have disappointed may be all who play here. Two who
    /// forgave each other only in turn would never meet.
    /// </summary>
    /// <param name="start">When the search began.</param>
    public static void ForgiveAfterSearch(float start)
    {
        string[] met = [.. _awaited.Where(awaited => awaited.Time >= start).Select(awaited => awaited.Player).Distinct()];
        if (met is [])
            Forget();
        else if (met is [var only])
            _awaited.RemoveAll(awaited => awaited.Player == only);
    }

    /// <summary>For those whom this player has left before they had the time to come.</summary>
    public static void ExcuseSince(float time) => _awaited.RemoveAll(awaited => awaited.Time >= time);

    public static void Forget() => _awaited.Clear();
}
