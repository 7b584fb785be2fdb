using Ironwake.Cruisers;
using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Data.Static;
using Ironwake.Engine.Network;
using Ironwake.PvP.Matchplay;

namespace Ironwake.PvP.ConnectionManagement;

/// <summary>
/// What a player says of themselves when they ask to be let into a match. The one of <c>DynamicPrefabs</c> tells of
/// templates.
/// </summary>
/// <param name="PlayerId">Proves nothing: the host goes by what the relay vouches for.</param>
/// <param name="PlayerScore">The lifetime destruction score.</param>
/// <param name="PlayerNetworkId">Sent as 0; the host fills it in.</param>
public sealed record ConnectionPayload(
    string PlayerId, string PlayerName, HullType PlayerHullID, long PlayerScore, ulong PlayerNetworkId, string PlayerCaptainPrefabName,
    int PlayerGameMap, float PlayerRating, int PlayerBodykit, int PlayerBounty)
{
    public static ConnectionPayload OfLocalPlayer(string playerId, string playerName)
    {
        GameModel game = DataProvider.GameModel;
        Loadout loadout = game.PlayerLoadout;
        return new ConnectionPayload(
            playerId, (NetworkString)playerName, StaticPrefabKeys.Hulls.GetHullType(loadout.Hull), game.LifetimeDestructionScore, PlayerNetworkId: 0,
            loadout.CurrentCaptain.PrefabName, game.GameMap, game.BattleWinScore, loadout.SelectedBodykit, game.Bounty);
    }

    /// <returns>None unless it is whole, and names a hull and a captain that a player can have.</returns>
    public static ConnectionPayload? TryRead(ApprovalRequest request) =>
        PayloadJson.TryRead<ConnectionPayload>(request.Payload) is { } payload && float.IsFinite(payload.PlayerRating)
        && PlayerChecks.IsHull(payload.PlayerHullID) && PlayerChecks.IsCaptain(payload.PlayerCaptainPrefabName)
            ? payload with { PlayerNetworkId = request.ClientId, PlayerName = PlayerChecks.CleanName(payload.PlayerName) }
            : null;

    /// <summary>Numbers that can't be true are brought within their bounds.</summary>
    public void WriteTo(MatchPlayerData player)
    {
        player.CruiserID.Value = (int)PlayerHullID;
        player.ClientNetworkId.Value = PlayerNetworkId;
        player.Name.Value = PlayerName;
        player.Score.Value = Math.Clamp(PlayerScore, 0, GameModel.MaxDestructionScore);
        player.CaptainPrefabName.Value = PlayerCaptainPrefabName;
        player.Rating.Value = Math.Clamp(PlayerRating, 0, GameModel.MaxBattleWinScore);
        player.Bodykit.Value = PlayerChecks.IsBodykit(PlayerBodykit) ? PlayerBodykit : BodykitData.None;
        player.Bounty.Value = Math.Clamp(PlayerBounty, 0, GameModel.MaxBounty);
    }
}
