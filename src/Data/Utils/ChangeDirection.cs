namespace Ironwake.Utils;

/// <summary>Which way a value may be changed at random.</summary>
public enum ChangeDirection
{
    Down = 0,
    Up = 1,
    Both = 2,
}
