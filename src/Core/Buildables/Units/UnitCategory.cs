namespace Ironwake.Buildables.Units;

/// <summary>The two families of units, each made by a factory of its own.</summary>
public enum UnitCategory
{
    Naval = 0,
    Aircraft = 1,
}
