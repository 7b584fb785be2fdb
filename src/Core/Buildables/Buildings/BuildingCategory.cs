namespace Ironwake.Buildables.Buildings;

/// <summary>The groups of buildings. The numbers are part of the saved game.</summary>
public enum BuildingCategory
{
    Factory = 0,
    Defence = 1,
    Offence = 2,
    Tactical = 3,
    Ultra = 4,
}
