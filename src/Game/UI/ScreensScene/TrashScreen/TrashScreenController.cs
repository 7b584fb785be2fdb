using Ironwake.Scenes;
using Ironwake.UI.Music;
using Ironwake.UI.Sound.Players;

namespace Ironwake.UI.ScreensScene.TrashScreen;

/// <summary>The two captains taunt each other before a battle.</summary>
// PENDING(issue 16): all of it.
public sealed class TrashScreenController : ScreenController
{
    public void Initialise(ScreensSceneGod screensSceneGod, SingleSoundPlayer soundPlayer, MusicPlayer? musicPlayer) =>
        Initialise(screensSceneGod);

    public override void OnPresenting(object? activationParameter)
    {
        base.OnPresenting(activationParameter);
        _screensSceneGod.LoadBattleScene();
    }
}
