using Ironwake.Data;
using Ironwake.Data.Settings;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Interface;
using Ironwake.Scenes;
using Ironwake.UI.Sound.Players;

namespace Ironwake.UI.ScreensScene;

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

/// <summary>The card of one difficulty.</summary>
public sealed class DifficultyButtonController : ElementWithClickSound
{
    private ChooseDifficultyScreenController _chooseDifficultyScreen = null!;

    public required Difficulty Difficulty { get; init; }

    public required Label Title { get; init; }

    public required Label Description { get; init; }

    /// <summary>The difficulty's symbol.</summary>
    public required Image Stars { get; init; }

    /// <summary>The red disc behind the symbol, which gives way while the symbol itself is red.</summary>
    public required Image BackgroundImage { get; init; }

    public required Colour IronwakeRed { get; init; }

    public void Initialise(SingleSoundPlayer soundPlayer, ChooseDifficultyScreenController chooseDifficultyScreen)
    {
        Initialise(soundPlayer, parent: chooseDifficultyScreen);
        _chooseDifficultyScreen = chooseDifficultyScreen;
        ShowEnabledState();
    }

    protected override void OnClicked()
    {
        base.OnClicked();
        _chooseDifficultyScreen.ChooseDifficulty(Difficulty);
    }

    protected override void ShowEnabledState() => Show(background: IronwakeRed, stars: Colour.Black, words: Colour.White);

    protected override void ShowHoverState() => Show(background: IronwakeRed, stars: Colour.White, words: Colour.White);

    protected override void ShowClickedState() => Show(background: Colour.Clear, stars: IronwakeRed, words: IronwakeRed);

    private void Show(Colour background, Colour stars, Colour words)
    {
        BackgroundImage.Colour = background;
        Stars.Colour = stars;
        Title.Colour = words;
        Description.Colour = words;
    }
}
