using Ironwake.Data;
using Ironwake.Data.Settings;
using Ironwake.Scenes;
using Ironwake.UI.Sound.Players;

namespace Ironwake.UI.ScreensScene.ChooseDifficultyScreen;

/// <summary>Asks a new player how hard the campaign should be, and begins it.</summary>
public sealed class ChooseDifficultyScreenController : ScreenController
{
    private SettingsManager _settingsManager = null!;

    public required DifficultyButtonController NormalButton { get; init; }

    public required DifficultyButtonController HardButton { get; init; }

    public required DifficultyButtonController HarderButton { get; init; }

    public required CanvasGroupButton BackButton { get; init; }

    public void Initialise(ScreensSceneGod screensSceneGod, SingleSoundPlayer soundPlayer, SettingsManager settingsManager)
    {
        Initialise(screensSceneGod);
        _settingsManager = settingsManager;
        HarderButton.Initialise(soundPlayer, this);
        HardButton.Initialise(soundPlayer, this);
        NormalButton.Initialise(soundPlayer, this);
        BackButton.Initialise(soundPlayer, Cancel, this);
    }

    public void ChooseDifficulty(Difficulty difficulty)
    {
        _settingsManager.AIDifficulty = difficulty;
        _settingsManager.Save();
        ApplicationModel.Mode = GameMode.Campaign;
        _screensSceneGod.GoToTrashScreen(levelNum: 1);
    }

    public override void Cancel() => _screensSceneGod.GoToHomeScreen();
}
