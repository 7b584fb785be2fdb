namespace Ironwake.Data.Static;

/// <summary>Every way in which a ship goes down, numbered like its key in the ship deaths' table.</summary>
public enum ShipDeathType
{
    AttackBoat = 0,
    AttackRIB = 1,
    Frigate = 2,
    Destroyer = 3,
    SiegeDestroyer = 4,
    Archon = 5,
    GlassCannoneer = 6,
    GunBoat = 7,
    Turtle = 8,
}
