namespace Ironwake.Buildables.Units;

/// <summary>Where something faces. Cruisers and units only face left or right.</summary>
public enum Direction
{
    Left = 0,
    Right = 1,
    Up = 2,
    Down = 3,
}
