using Ironwake.Data.Settings;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Interface;

namespace Ironwake.UI.ScreensScene.LevelsScreen;

/// <summary>Shows the hardest difficulty on which a level was won.</summary>
public sealed class LevelStatsController : SceneComponent
{
    public required Image DifficultyCompletedImage { get; init; }

    /// <param name="difficultyIndicators">Easy and Normal share the first.</param>
    public void Initialise(Difficulty? difficultyCompleted, IReadOnlyList<Sprite> difficultyIndicators)
    {
        DifficultyCompletedImage.SceneObject.IsActive = difficultyCompleted is not null;
        if (difficultyCompleted is { } difficulty)
            DifficultyCompletedImage.Sprite = difficultyIndicators[Math.Max(0, difficulty - Difficulty.Normal)];
    }

    public void SetColour(Colour colour) => DifficultyCompletedImage.Colour = colour;
}
