namespace Ironwake.Data;

/// <summary>The choices that one scene makes for the next. The selections are saved at once; the rest ends with the run.</summary>
public static class ApplicationModel
{
    /// <summary>The kind of battle that is being prepared, fought or closed.</summary>
    public static GameMode Mode { get; set; } = GameMode.Campaign;

    /// <summary>Whether the menus open with the post-battle screen.</summary>
    public static bool ShowPostBattleScreen { get; set; }

    /// <summary>How the last skirmish or coin battle ended.</summary>
    public static bool UserWonSkirmish { get; set; }

    public static bool UserWonGauntletRound { get; set; }

    /// <summary>Whether the battle is the designer's, and nothing in it is booked to the player.</summary>
    public static bool IsSandbox { get; set; }

    public static bool IsTutorial => Mode == GameMode.Tutorial;

    /// <summary>The campaign's level.</summary>
    public static int SelectedLevel
    {
        get => DataProvider.GameModel.SelectedLevel;
        set
        {
            DataProvider.GameModel.SelectedLevel = value;
            DataProvider.SaveGame();
        }
    }

    /// <summary>The online arena.</summary>
    public static int SelectedPvPLevel
    {
        get => DataProvider.GameModel.SelectedPvPLevel;
        set
        {
            DataProvider.GameModel.SelectedPvPLevel = value;
            DataProvider.SaveGame();
        }
    }

    public static int SelectedSideQuestID
    {
        get => DataProvider.GameModel.SelectedSideQuestID;
        set
        {
            DataProvider.GameModel.SelectedSideQuestID = value;
            DataProvider.SaveGame();
        }
    }

    /// <summary>Goes back to the state in which a run begins.</summary>
    public static void Initialise()
    {
        Mode = GameMode.Campaign;
        ShowPostBattleScreen = false;
        UserWonSkirmish = false;
        UserWonGauntletRound = false;
        IsSandbox = false;
    }
}

/// <summary>The kinds of battle. What a matchmaker is asked for has an enumeration of its own.</summary>
public enum GameMode
{
    Campaign = 1,
    Tutorial = 2,
    Skirmish = 3,
    PvP_1VS1 = 4,
    CoinBattle = 5,
    SideQuest = 6,
    Gauntlet = 7,
}
