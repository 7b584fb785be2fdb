using Ironwake.Data;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Scenes;
using Ironwake.UI.Sound.Players;

namespace Ironwake.UI.ScreensScene.LevelsScreen;

/// <summary>The chart on which the player chooses a level. It shows one set of levels at a time.</summary>
public sealed class LevelsScreenController : OverlayScreenController
{
    private readonly List<LevelsSetController> _levelSets = [];
    private int _numOfLevelsUnlocked;
    private bool _hasOpened;
    private Command? _nextSetCommand;
    private Command? _previousSetCommand;

    public event EventHandler? VisibleSetChanged;

    public required ButtonController NextSetButton { get; init; }

    public required ButtonController PreviousSetButton { get; init; }

    public required CanvasGroupButton CancelButton { get; init; }

    public required HomeButtonController HomeButton { get; init; }

    public int VisibleSetIndex
    {
        get;
        private set
        {
            field = value;
            RefreshCommands();
            VisibleSetChanged?.Invoke(this, EventArgs.Empty);
        }
    }

    public LevelsSetController VisibleLevelsSet => _levelSets[VisibleSetIndex];

    /// <param name="levels">All of the catalogue, in its order.</param>
    /// <param name="difficultyIndicators">For a victory on Normal, Hard and Harder.</param>
    public Task InitialiseAsync(
        ScreensSceneGod screensSceneGod, SingleSoundPlayer soundPlayer, IReadOnlyList<LevelInfo> levels, int numOfLevelsUnlocked,
        IReadOnlyList<Sprite> difficultyIndicators)
    {
        Initialise(screensSceneGod);
        CancelButton.Initialise(soundPlayer, Cancel);
        HomeButton.Initialise(soundPlayer, screensSceneGod, this);

        _levelSets.AddRange(SceneObject.GetComponentsInChildren<LevelsSetController>(includeInactive: true));
        _levelSets.ForEach(set => set.IsVisible = false);

        _nextSetCommand = new Command(() => ShowSet(VisibleSetIndex + 1), IsNextSetOpen);
        _previousSetCommand = new Command(() => ShowSet(VisibleSetIndex - 1), () => VisibleSetIndex > 0);
        NextSetButton.Initialise(soundPlayer, _nextSetCommand);
        PreviousSetButton.Initialise(soundPlayer, _previousSetCommand);
        return RefreshLevelDataAsync(soundPlayer, levels, numOfLevelsUnlocked, difficultyIndicators);
    }

    /// <summary>Shows the progress of a saved game that has changed. The visible set stays.</summary>
    public Task RefreshLevelDataAsync(
        SingleSoundPlayer soundPlayer, IReadOnlyList<LevelInfo> levels, int numOfLevelsUnlocked, IReadOnlyList<Sprite> difficultyIndicators)
    {
        _numOfLevelsUnlocked = numOfLevelsUnlocked;
        foreach ((int setIndex, LevelsSetController set) in _levelSets.Index())
            set.Initialise(_screensSceneGod, this, levels, numOfLevelsUnlocked, soundPlayer, difficultyIndicators, setIndex);

        RefreshCommands();
        return Task.CompletedTask;
    }

    /// <summary>Opens at the level that was played last, and from then on at the sheet that was looked at.</summary>
    public override void OnPresenting(object? activationParameter)
    {
        base.OnPresenting(activationParameter);
        if (_hasOpened)
        {
            _levelSets.ForEach(set => set.RefreshSideQuests());
            return;
        }

        _hasOpened = true;

        // A skirmish selects any level for its scenery, also one that is still locked.
        int selected = DataProvider.GameModel.SelectedLevel;
        int levelNumToShow = selected > StaticData.MaxCampaignLevel ? 1 : Math.Min(selected, _numOfLevelsUnlocked);
        Log.Information($"Presenting LevelsScreen with levelNumToShow: {levelNumToShow}");

        // A game from the cloud doesn't know what was played last.
        LevelsSetController? setToShow = _levelSets.Find(set => set.ContainsLevel(levelNumToShow)) ?? _levelSets.Find(set => set.HasSideQuestButtons);
        ShowSet(setToShow?.FirstLevelIndex < _numOfLevelsUnlocked ? setToShow.SetIndex : 0);
    }

    public void ShowSet(int setIndex)
    {
        if (setIndex != VisibleSetIndex)
            VisibleLevelsSet.IsVisible = false;

        VisibleSetIndex = setIndex;
        VisibleLevelsSet.IsVisible = true;
    }

    private bool IsNextSetOpen() => VisibleSetIndex < _levelSets.Count - 1 && VisibleLevelsSet.LastLevelNum < _numOfLevelsUnlocked;

    private void RefreshCommands()
    {
        _nextSetCommand?.EmitCanExecuteChanged();
        _previousSetCommand?.EmitCanExecuteChanged();
    }
}

/// <summary>Leads to the home screen.</summary>
public sealed class HomeButtonController : TextButton
{
    private ScreensSceneGod _screensSceneGod = null!;

    public void Initialise(SingleSoundPlayer soundPlayer, ScreensSceneGod screensSceneGod, IDismissableEmitter parent)
    {
        Initialise(soundPlayer, parent);
        _screensSceneGod = screensSceneGod;
    }

    protected override void OnClicked()
    {
        base.OnClicked();
        _screensSceneGod.GoToHomeScreen();
    }
}
