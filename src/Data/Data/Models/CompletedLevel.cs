using Ironwake.Data.Settings;

namespace Ironwake.Data.Models;

/// <summary>A campaign level or side quest that the player has won.</summary>
/// <param name="LevelNum">The level's number, or the side quest's.</param>
public sealed record CompletedLevel(int LevelNum, Difficulty HardestDifficulty)
{
    /// <summary>The same level, at the harder of the two difficulties.</summary>
    public CompletedLevel CompletedAgain(Difficulty difficulty) =>
        difficulty > HardestDifficulty ? this with { HardestDifficulty = difficulty } : this;
}
