using Ironwake.Data;
using Ironwake.Engine;
using Ironwake.Scenes;
using Ironwake.UI.Sound.Players;

namespace Ironwake.UI.ScreensScene.LevelsScreen;

/// <summary>A captain who hides on the chart far from home: a back door to their level, once that is unlocked.</summary>
public sealed class SecretLevelButtonController : ElementWithClickSound
{
    private ScreensSceneGod _screensSceneGod = null!;

    public required int LevelNum { get; init; }

    public required SceneObject CaptainImage { get; init; }

    public void Initialise(ScreensSceneGod screensSceneGod, SingleSoundPlayer soundPlayer, int numOfLevelsUnlocked)
    {
        Initialise(soundPlayer);
        _screensSceneGod = screensSceneGod;
        Enabled = numOfLevelsUnlocked >= LevelNum;
    }

    protected override void OnClicked()
    {
        base.OnClicked();
        ApplicationModel.Mode = GameMode.Campaign;
        _screensSceneGod.GoToTrashScreen(LevelNum);
    }

    protected override void ShowEnabledState() => CaptainImage.IsActive = Enabled;

    protected override void ShowDisabledState() => CaptainImage.IsActive = false;
}
