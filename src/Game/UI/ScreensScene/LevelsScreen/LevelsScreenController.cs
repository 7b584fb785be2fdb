using Ironwake.Engine.Drawing;
using Ironwake.Scenes;
using Ironwake.UI.Sound.Players;

namespace Ironwake.UI.ScreensScene.LevelsScreen;

/// <summary>The chart on which the player chooses a level.</summary>
// PENDING(issue 16): all of it.
public sealed class LevelsScreenController : ScreenController
{
    public Task InitialiseAsync(
        ScreensSceneGod screensSceneGod, SingleSoundPlayer soundPlayer, IReadOnlyList<LevelInfo> levels, int numOfLevelsUnlocked,
        IReadOnlyList<Sprite> difficultyIndicators)
    {
        Initialise(screensSceneGod);
        return Task.CompletedTask;
    }

    public Task RefreshLevelDataAsync(
        SingleSoundPlayer soundPlayer, IReadOnlyList<LevelInfo> levels, int numOfLevelsUnlocked, IReadOnlyList<Sprite> difficultyIndicators) =>
        Task.CompletedTask;

    public override void Cancel() => _screensSceneGod.GotoHubScreen();
}
