using Ironwake.Buildables.Units.Ships;
using Ironwake.Engine.Network;

namespace Ironwake.PvP.Replication;

/// <summary>Gives the guest whether a ship sails, for its wake and its bobbing.</summary>
public sealed class PvPShipController(ShipController ship, PvPPrefabFactory factory) : PvPUnit(ship, factory)
{
    protected override void RegisterNetwork(NetRegistry registry)
    {
        base.RegisterNetwork(registry);
        registry.Poll(() => ship.IsMoving, ShowMovement);
    }

    private void ShowMovement(bool isMoving)
    {
        if (isMoving)
            ship.StartMoving();
        else
            ship.StopMoving();
    }
}
