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

    /// <summary>The newest last, once for each time that this player waited for them.</summary>
    private static readonly List<(string Player, float Time)> _awaited = [];

    private static float Now => GameHost.Current.Clock.RealTime;

    public static int CountDisappointments(string player) =>
        _awaited.Count(awaited => awaited.Player == player && Now - awaited.Time < MemoryInS);

    public static void Await(string player) => _awaited.Add((player, Now));

    /// <summary>The match with the newest begins, which makes up for all before.</summary>
    public static void Fulfil()
    {
        if (_awaited is [.., var opponent])
            _awaited.RemoveAll(awaited => awaited.Player == opponent.Player);
    }

    /// <summary>After a search in which nobody else turned up: those who have disappointed may be all who play here.</summary>
    public static void ForgiveUnlessAwaitedSince(float time)
    {
        if (!_awaited.Exists(awaited => awaited.Time >= time))
            Forget();
    }

    public static void Forget() => _awaited.Clear();
}
