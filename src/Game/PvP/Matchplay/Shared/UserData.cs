using Ironwake.Cruisers;

namespace Ironwake.PvP.Matchplay.Shared;

/// <summary>What a player says of themselves to a dedicated server.</summary>
/// <param name="UserAuthId">The player id, by which the server keeps its books.</param>
/// <param name="NetworkId">0 until the server fills it in.</param>
/// <param name="Score">The lifetime destruction score.</param>
public sealed record UserData(
    string UserName, string UserAuthId, ulong NetworkId, HullType HullID, GameInfo UserGamePreferences, long Score, string CaptainPrefabName, int Bounty)
{
    public override string ToString() =>
        $"UserData: \n- User Name:                    {UserName}\n- User Auth Id:                 {UserAuthId}\n- User Game Preferences:        {UserGamePreferences}\n";
}
