using Ironwake.Gauntlet;

namespace Ironwake.Buildables.Units.Ships;

/// <summary>Sails through the battle without stopping for anything, and loses its treasure if it is sunk.</summary>
public sealed class TreasureShipController(ShipSettings settings) : ShipController(settings), IGauntletTreasureCarrier
{
    protected override bool UseShipBlocking => false;

    protected override void OnDestroyed()
    {
        GauntletTreasureDrop.SpawnCrateFrom(this);
        base.OnDestroyed();
    }
}
