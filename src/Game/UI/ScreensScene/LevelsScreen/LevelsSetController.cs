using System.Numerics;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Interface;
using Ironwake.Scenes;
using Ironwake.UI.Sound.Players;

namespace Ironwake.UI.ScreensScene.LevelsScreen;

/// <summary>One sheet of the chart: the levels of a stage, with the side quests and secret levels around them.</summary>
public sealed class LevelsSetController : SceneBehaviourWrapper
{
    private int _numOfLevels;

    /// <summary>How many levels come before the set.</summary>
    public required int FirstLevelIndex { get; init; }

    public required NavigationFeedbackButton NavigationFeedbackButton { get; init; }

    /// <summary>One from each level to the next, or none at all.</summary>
    public IReadOnlyList<SceneObject> Trails { get; init; } = [];

    public int SetIndex { get; private set; }

    public int LastLevelNum => FirstLevelIndex + _numOfLevels;

    public bool HasSideQuestButtons => FindAll<SideQuestButtonController>().Length > 0;

    /// <summary>May be called again, with newer progress.</summary>
    public void Initialise(
        ScreensSceneGod screensSceneGod, LevelsScreenController levelsScreen, IReadOnlyList<LevelInfo> levels, int numOfLevelsUnlocked,
        SingleSoundPlayer soundPlayer, IReadOnlyList<Sprite> difficultyIndicators, int setIndex)
    {
        SetIndex = setIndex;

        LevelButtonController[] levelButtons = FindAll<LevelButtonController>();
        _numOfLevels = levelButtons.Length;
        foreach ((int i, LevelButtonController button) in levelButtons.Index())
        {
            LevelInfo level = levels[FirstLevelIndex + i];
            button.Initialise(
                soundPlayer, level, screensSceneGod, difficultyIndicators, numOfLevelsUnlocked, StaticData.LevelTrashTalk[level.Num], levelsScreen);
        }

        foreach (SecretLevelButtonController button in FindAll<SecretLevelButtonController>())
            button.Initialise(screensSceneGod, soundPlayer, numOfLevelsUnlocked);

        foreach (SideQuestButtonController button in FindAll<SideQuestButtonController>())
            button.Initialise(screensSceneGod, soundPlayer, numOfLevelsUnlocked);

        ShowTrails(numOfLevelsUnlocked);
        NavigationFeedbackButton.Initialise(levelsScreen, setIndex, isEnabled: FirstLevelIndex < numOfLevelsUnlocked);
    }

    public void RefreshSideQuests()
    {
        foreach (SideQuestButtonController button in FindAll<SideQuestButtonController>())
            button.RefreshCompletionState();
    }

    public bool ContainsLevel(int levelNum) => FirstLevelIndex < levelNum && levelNum <= LastLevelNum;

    private T[] FindAll<T>() where T : SceneComponent => [.. SceneObject.GetComponentsInChildren<T>(includeInactive: true)];

    /// <summary>A trail is seen once the level that it leads to is unlocked.</summary>
    private void ShowTrails(int numOfLevelsUnlocked)
    {
        if (Trails.Count > 0 && Trails.Count != _numOfLevels - 1)
        {
            Log.Warning(
                $"Level set {SetIndex} has {Trails.Count} trails but expected {_numOfLevels - 1} (_numOfLevels={_numOfLevels}). This is optional.");
        }

        foreach ((int i, SceneObject trail) in Trails.Index())
            trail.IsActive = i < numOfLevelsUnlocked - FirstLevelIndex - 1;
    }
}

/// <summary>A set's dot in the strip below the chart. That of the visible set is larger and has the keyboard.</summary>
public sealed class NavigationFeedbackButton : SceneComponent
{
    private const float NOT_SELECTED_SIZE_MULTIPLIER = 0.75f;

    private LevelsScreenController? _levelsScreen;
    private int _setIndex;

    public required Button Button { get; init; }

    public void Initialise(LevelsScreenController levelsScreen, int setIndex, bool isEnabled)
    {
        Unsubscribe();
        _levelsScreen = levelsScreen;
        _setIndex = setIndex;
        _levelsScreen.VisibleSetChanged += OnVisibleSetChanged;
        Button.IsInteractable = isEnabled;
        Button.ReplaceListeners(NavigateToSet);
        ShowSelection();
    }

    public void NavigateToSet() => _levelsScreen?.ShowSet(_setIndex);

    protected override void OnGone() => Unsubscribe();

    private void Unsubscribe() => _levelsScreen?.VisibleSetChanged -= OnVisibleSetChanged;

    private void OnVisibleSetChanged(object? sender, EventArgs e) => ShowSelection();

    private void ShowSelection()
    {
        bool isSelected = _levelsScreen?.VisibleSetIndex == _setIndex;
        Button.IsSelected = isSelected;
        Transform.LocalScale = new Vector3(new Vector2(isSelected ? 1 : NOT_SELECTED_SIZE_MULTIPLIER), 1);

        // A chart that is refreshed while it is closed leaves the keyboard where it is.
        if (isSelected && Button is { IsInteractable: true, IsRunning: true })
            Button.Focus();
    }
}
