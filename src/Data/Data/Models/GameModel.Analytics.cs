namespace Ironwake.Data.Models;

public sealed partial class GameModel
{
    /// <summary>Where the player stands, as the parameters of an analytics event.</summary>
    /// <param name="type">What the event is about.</param>
    public OrderedDictionary<string, object> Analytics(string gameModeString, string type, bool lastSkirmishResult) => new()
    {
        ["gameMode"] = gameModeString,
        ["Analytics_Type"] = type,
        ["selectedLevel"] = SelectedLevel,
        ["campaign_Difficulty"] = (int)(Skirmish?.Difficulty ?? Settings.AIDifficulty),
        ["lastCampaign_Level"] = LastBattleResult?.LevelNum ?? 0,
        ["lastCampaign_Result"] = LastBattleResult?.WasVictory ?? false,
        ["lastSkirmish_Result"] = lastSkirmishResult,

        // The service expects it, though the skirmish's difficulty stands above.
        ["lastSkirmish_Difficulty"] = 0,
        ["LifetimeDestructionScore"] = LifetimeDestructionScore,
        ["BestDestructionScore"] = BestDestructionScore,
        ["HasAttemptedTutorial"] = HasAttemptedTutorial,
    };
}
