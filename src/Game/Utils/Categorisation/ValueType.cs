namespace Ironwake.Utils.Categorisation;

/// <summary>The statistics that are shown as stars.</summary>
public enum ValueType
{
    MovementSpeed = 0,
    BuildableHealth = 1,
    CruiserHealth = 2,
    AntiAir = 3,
    AntiShip = 4,
    AntiCruiser = 5,
}
