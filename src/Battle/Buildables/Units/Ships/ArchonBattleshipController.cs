namespace Ironwake.Buildables.Units.Ships;

/// <summary>The ultra among the ships that a factory builds.</summary>
public class ArchonBattleshipController(ShipSettings settings) : UnfurlingShipController(settings);
