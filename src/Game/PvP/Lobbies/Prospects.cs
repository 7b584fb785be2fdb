namespace Ironwake.PvP.Lobbies;

/// <summary>
/// The strangers with whom no match has come about, in all public searches of this run. A server gives nobody many accounts
/// at a time, so whoever fills it with lobbies, or takes the place in those of others, and never plays spoils one search and
/// not all.
/// </summary>
internal static class Prospects
{
    /// <summary>The newest last, once for each time that this player waited for them.</summary>
    private static readonly List<string> _awaited = [];

    public static int CountDisappointments(string player) => _awaited.Count(awaited => awaited == player);

    public static void Await(string player) => _awaited.Add(player);

    /// <summary>The match with the newest begins, which makes up for all before.</summary>
    public static void Fulfil()
    {
        if (_awaited is [.., var opponent])
            _awaited.RemoveAll(awaited => awaited == opponent);
    }

    public static void Forget() => _awaited.Clear();
}
