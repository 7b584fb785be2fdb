using Ironwake.Data.Settings;

namespace Ironwake.UI.ScreensScene.LevelsScreen;

/// <summary>A level as the map shows it.</summary>
/// <param name="DifficultyCompleted">The hardest on which it was won; nothing if it never was.</param>
public sealed record LevelInfo(int Num, Difficulty? DifficultyCompleted);
