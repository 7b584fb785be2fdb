namespace Ironwake.Utils;

/// <summary>The stages of the campaign. Each number says how many levels come before the stage.</summary>
public static class LevelStages
{
    public const int STAGE_1 = 0;
    public const int STAGE_2 = 3;
    public const int STAGE_3 = 7;
    public const int STAGE_4 = 10;
    public const int STAGE_5 = 15;
    public const int STAGE_6 = 18;
    public const int STAGE_7 = 22;
    public const int STAGE_8 = 26;
    public const int STAGE_9 = 31;
    public const int STAGE_10 = 38;

    /// <summary>A victory on this level is followed by a cutscene.</summary>
    public const int CUTSCENE_LEVEL = 31;

    /// <summary>The level that opens the last stage; its story is told elsewhere.</summary>
    public const int DONE_INTERSTITIAL_LEVEL = 39;

    public static IReadOnlyList<int> STAGE_STARTS { get; } =
        [STAGE_1, STAGE_2, STAGE_3, STAGE_4, STAGE_5, STAGE_6, STAGE_7, STAGE_8, STAGE_9, STAGE_10];

    /// <summary>Whether a new stage is introduced before the battle of this level.</summary>
    public static bool ShowsPreBattleInterstitial(int selectedLevel) =>
        selectedLevel != DONE_INTERSTITIAL_LEVEL && STAGE_STARTS.Contains(selectedLevel - 1);
}
