using Ironwake.Data;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;
using Ironwake.Engine;

namespace Ironwake.PvP.ConnectionManagement.States;

/// <summary>A guest that has been let in. It stays so for the whole battle, also when the link ends.</summary>
public sealed class ClientConnectedState(ConnectionManager manager) : OnlineState(manager)
{
    public override void Enter()
    {
        HullKey hull = DataProvider.GameModel.PlayerLoadout.Hull;
        Log.Information($"PVP: CLIENT connected to HOST (LocalHull={hull.PrefabName}) - waiting for game sync");
        PvPBattleSceneGodTunnel.PlayerBCruiserType = StaticPrefabKeys.Hulls.GetHullType(hull);

        // A match is one battle. A host that began it anew would undo its defeat, and leave the guest with no screen to go home by.
        Session.Scenes!.LoadStarted += name => Session.Config.Scenes.Remove(name);
        OnOpponentFound();
    }

    public override void OnClientDisconnect(ulong clientId)
    {
        Log.Information($"PVP: CLIENT HOST disconnected (clientId={clientId})");
        OnOpponentLost();
    }

    public override void OnTransportFailure() => OnOwnLinkLost();

    public override void LeaveLobby() => Lobbies.EndTracking();
}
