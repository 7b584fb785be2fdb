namespace Ironwake.Data.Settings;

/// <summary>How hard the computer opponent plays. The numbers are part of the saved game.</summary>
public enum Difficulty
{
    /// <summary>No longer offered; only old saved games hold it.</summary>
    Easy = 0,
    Normal = 1,
    Hard = 2,
    Harder = 3,
}
