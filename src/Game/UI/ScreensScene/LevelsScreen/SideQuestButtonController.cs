using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.Scenes;
using Ironwake.UI.Sound.Players;
using Ironwake.Utils.Fetchers;

namespace Ironwake.UI.ScreensScene.LevelsScreen;

/// <summary>A side quest on the chart: faint until it is available, then a question, and once it is won the beaten captain.</summary>
public sealed class SideQuestButtonController : CanvasGroupButton
{
    private const int NoSideQuest = -1;
    private const int NoSet = -1;

    private ScreensSceneGod _screensSceneGod = null!;
    private LevelsSetController? _levelsSetController;

    public required int SideQuestID { get; init; }

    public required SceneObject Checkmark { get; init; }

    public required SceneObject Checkbox { get; init; }

    public required SceneObject SideQuestCompleted { get; init; }

    public required SceneObject SideQuestIncomplete { get; init; }

    /// <summary>A part of <see cref="SideQuestCompleted"/>.</summary>
    public required Image Captain { get; init; }

    public void Initialise(ScreensSceneGod screensSceneGod, SingleSoundPlayer soundPlayer, int numOfLevelsUnlocked)
    {
        _screensSceneGod = screensSceneGod;
        _levelsSetController = SceneObject.Parent?.GetComponent<LevelsSetController>();
        if (_levelsSetController is null)
            Log.Error("LevelsSetController component was not found");

        Initialise(soundPlayer);
        ShowState(numOfLevelsUnlocked);
    }

    public void RefreshCompletionState() => ShowState(DataProvider.LockedInfo.NumOfLevelsUnlocked);

    protected override void OnClicked()
    {
        base.OnClicked();
        Log.Information($"SideQuestButton clicked for sideQuestID: {SideQuestID}");
        _screensSceneGod.GoToSideQuestTrashScreen(SideQuestID, _levelsSetController?.FirstLevelIndex ?? NoSet);
    }

    private void ShowState(int numOfLevelsUnlocked)
    {
        GameModel game = DataProvider.GameModel;
        SideQuestData quest = StaticData.SideQuests[SideQuestID];
        bool isCompleted = game.IsSideQuestCompleted(SideQuestID);
        Enabled = numOfLevelsUnlocked >= quest.UnlockRequirementLevel
            && (quest.RequiredSideQuestID == NoSideQuest || game.IsSideQuestCompleted(quest.RequiredSideQuestID));

        Checkbox.IsActive = Enabled;
        Checkmark.IsActive = Enabled && isCompleted;
        SideQuestCompleted.IsActive = Enabled && isCompleted;
        SideQuestIncomplete.IsActive = Enabled && !isCompleted;
        if (Enabled && isCompleted)
            LoadCaptainAsync().Forget("A side quest's captain");
    }

    private async Task LoadCaptainAsync()
    {
        try
        {
            Captain.Sprite = await SpriteFetcher.GetSpriteAsync(StaticData.SideQuestTrashTalk[SideQuestID].EnemySpritePath);
        }
        catch (Exception exception)
        {
            Log.Warning($"SideQuest {SideQuestID}: Failed to load captain image. {exception.Message}");
        }
    }
}
