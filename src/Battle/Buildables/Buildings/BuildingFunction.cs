namespace Ironwake.Buildables.Buildings;

/// <summary>The role of a building, and the role that a slot prefers.</summary>
public enum BuildingFunction
{
    Generic = 0,
    AntiAir = 1,
    AntiShip = 2,
    Shield = 3,
}
