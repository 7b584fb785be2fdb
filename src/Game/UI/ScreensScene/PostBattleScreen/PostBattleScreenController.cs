using Ironwake.Data;
using Ironwake.Engine.Drawing;
using Ironwake.Scenes;
using Ironwake.UI.Music;
using Ironwake.UI.Sound.Players;

namespace Ironwake.UI.ScreensScene.PostBattleScreen;

/// <summary>Shows how a battle ended, and hands out its loot.</summary>
// PENDING(issue 16): all of it.
public sealed class PostBattleScreenController : ScreenController
{
    public Task InitialiseAsync(
        ScreensSceneGod screensSceneGod, SingleSoundPlayer soundPlayer, MusicPlayer? musicPlayer, IReadOnlyList<Sprite> difficultyIndicators)
    {
        Initialise(screensSceneGod);
        DataProvider.GameModel.UnhandledResultMode = null;
        return Task.CompletedTask;
    }

    public override void Cancel() => _screensSceneGod.GotoHubScreen();
}
