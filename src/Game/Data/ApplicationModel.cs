namespace Ironwake.Data;

/// <summary>The choices that one scene makes for the next.</summary>
public static class ApplicationModel
{
    /// <summary>The kind of battle that runs or is about to.</summary>
    public static GameMode Mode { get; set; } = GameMode.Campaign;

    /// <summary>How the last skirmish or coin battle ended; the saved game doesn't keep it.</summary>
    public static bool UserWonSkirmish { get; set; }

    public static bool UserWonGauntletRound { get; set; }

    /// <summary>Whether the menus open on the outcome of the last battle.</summary>
    public static bool ShowPostBattleScreen { get; set; }

    public static int SelectedSideQuestID
    {
        get => DataProvider.GameModel.SelectedSideQuestID;
        set => DataProvider.GameModel.SelectedSideQuestID = value;
    }

    public static bool IsTutorial => Mode == GameMode.Tutorial;

    /// <summary>The campaign's level, as the saved game has it. A change is saved at once.</summary>
    public static int SelectedLevel
    {
        get => DataProvider.GameModel.SelectedLevel;
        set
        {
            DataProvider.GameModel.SelectedLevel = value;
            DataProvider.SaveGame();
        }
    }
}
