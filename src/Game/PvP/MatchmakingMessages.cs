using Ironwake.PvP.Popups;
using Ironwake.Utils.Localisation;

namespace Ironwake.PvP;

/// <summary>What the hub tells a player whose match came to nothing.</summary>
public static class MatchmakingMessages
{
    public static string NoPlayersInRegion => Get("NoPlayersInRegion");

    public static string NetworkError => Get("NetworkError");

    public static string EnemyLeft => Get("EnemyLeft");

    public static string LobbyEnded => Get("Matchmaking/LobbyEnded");

    public static string CouldNotLoadArena => Get("Matchmaking/CouldNotLoadArena");

    public static string CouldNotEstablishArena => Get("Matchmaking/CouldNotEstablishArena");

    public static string LostWithTheLink => Get("Matchmaking/LostWithTheLink");

    public static string BadInternet => Get("Matchmaking/BadInternet");

    public static string EnterCode => Get("Matchmaking/EnterCode");

    public static string LobbyNotFound => Get("Matchmaking/LobbyNotFound");

    public static string JoinFailed(Exception failure) => string.Format(Get("Matchmaking/JoinFailed"), PopupTexts.Describe(failure));

    private static string Get(string key) => LocTableCache.CommonTable.GetString(key);
}
