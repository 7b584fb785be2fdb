using Ironwake.Data.Models.Gauntlet;
using Ironwake.Data.Static;

namespace Ironwake.Data.Models;

public sealed partial class GameModel
{
    private List<CompletedLevel> _completedLevels = [];
    private List<CompletedLevel> _completedSideQuests = [];
    private int _selectedLevel = UNSET_SELECTED_LEVEL;

    /// <summary>The campaign levels that were won; they are won in order.</summary>
    public IReadOnlyList<CompletedLevel> CompletedLevels => _completedLevels;

    public IReadOnlyList<CompletedLevel> CompletedSideQuests => _completedSideQuests;

    public int NumOfLevelsCompleted => _completedLevels.Count;

    public int NumOfSideQuestsCompleted => _completedSideQuests.Count;

    public int SelectedLevel
    {
        get => _selectedLevel;
        set => _selectedLevel = Math.Clamp(value, 1, StaticData.NUM_OF_LEVELS);
    }

    public int SelectedSideQuestID { get; set => field = Math.Clamp(value, 0, StaticData.NUM_OF_SIDEQUESTS - 1); }

    public BattleResult? LastBattleResult { get; set; }

    /// <summary>
    /// The mode of the <see cref="LastBattleResult"/> while that is a victory whose level and loot the player is still
    /// owed. Whoever hands them over clears it; a game that was closed in between finds it at its next start.
    /// </summary>
    public GameMode? UnhandledResultMode { get; set; }

    /// <summary>Defeats on the next campaign level since the last victory.</summary>
    public int TimesLostOnLastLevel { get; set => field = Math.Max(0, value); }

    public SkirmishModel? Skirmish { get; set; }

    public CoinBattleModel? CoinBattle { get; set; }

    public GauntletRunModel? GauntletRun { get; set; }

    /// <summary>The skin of the computer's cruiser in the coming battle, or -1.</summary>
    public int ID_Bodykit_AIbot { get; set; } = -1;

    /// <summary>Adds a level that was won, or keeps the harder of two victories.</summary>
    public void AddCompletedLevel(CompletedLevel completedLevel)
    {
        if (completedLevel.LevelNum > _completedLevels.Count)
        {
            _completedLevels.Add(completedLevel);
            return;
        }

        int place = completedLevel.LevelNum - 1;
        _completedLevels[place] = _completedLevels[place].CompletedAgain(completedLevel.HardestDifficulty);
    }

    public void RemoveCompletedLevel(int levelNum)
    {
        int place = _completedLevels.FindIndex(level => level.LevelNum == levelNum);
        if (place >= 0)
            _completedLevels.RemoveAt(place);
    }

    /// <summary>Adds a side quest that was won, or keeps the harder of two victories.</summary>
    public void AddCompletedSideQuest(CompletedLevel completedSideQuest)
    {
        int place = _completedSideQuests.FindIndex(quest => quest.LevelNum == completedSideQuest.LevelNum);
        if (place < 0)
            _completedSideQuests.Add(completedSideQuest);
        else
            _completedSideQuests[place] =
                _completedSideQuests[place].CompletedAgain(completedSideQuest.HardestDifficulty);
    }

    public bool IsSideQuestCompleted(int sideQuestID) =>
        _completedSideQuests.Exists(quest => quest.LevelNum == sideQuestID);

    private void MendProgress()
    {
        _completedLevels ??= [];
        _completedSideQuests ??= [];
        if (_selectedLevel == 0)
            _selectedLevel = UNSET_SELECTED_LEVEL;
    }
}
