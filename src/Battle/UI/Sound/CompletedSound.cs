namespace Ironwake.UI.Sound;

/// <summary>Which announcement greets a finished building. Content rows name them.</summary>
public enum CompletedSound
{
    None = -1,
    AirFactory = 0,
    AirTurret = 1,
    ShipTurret = 2,
    Artillery = 3,
    Booster = 4,
    ControlTower = 5,
    DroneStation = 6,
    Mortar = 7,
    NavalFactory = 8,
    LasCannon = 9,
    RocketLauncher = 10,
    SamSite = 11,
    Shields = 12,
    SpySatellite = 13,
    StealthGenerator = 14,
    TeslaCoil = 15,
    Ultra = 16,
}
