using Ironwake.Engine.Interface;
using Ironwake.Scenes;
using Ironwake.UI.Sound.Players;

namespace Ironwake.UI.ScreensScene;

/// <summary>Tells the player that the campaign goes no further for now.</summary>
public sealed class LimitedCapNoticeScreenController : ScreenController
{
    public required Label TitleText { get; init; }

    public required Label MessageText { get; init; }

    public required CanvasGroupButton ContinueButton { get; init; }

    public override void Initialise(ScreensSceneGod screensSceneGod, SingleSoundPlayer soundPlayer)
    {
        Initialise(screensSceneGod);
        ContinueButton.Initialise(soundPlayer, OnContinue);
    }

    private void OnContinue() => _screensSceneGod.GotoHubScreen();
}
