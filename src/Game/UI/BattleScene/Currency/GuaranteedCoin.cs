using Ironwake.Buildables;
using Ironwake.Data;
using Ironwake.Data.Static;
using Ironwake.Scenes.BattleScene;

namespace Ironwake.UI.BattleScene.Currency;

/// <summary>The first coin of the reckoning after the battle. The score falls with time, so it can be lost again.</summary>
public static class GuaranteedCoin
{
    private const int DefaultScoreDivider = 10;
    private const int DefaultThreshold = 1000;
    private const int ScorePerCredit = 1000;
    private const int TimeCostPerS = 250;

    /// <summary>Whether the battle would pay it if it ended now.</summary>
    public static bool IsEarned
    {
        get
        {
            if (ApplicationModel.Mode == GameMode.Skirmish)
                return false;

            long credits = CreditsFor(TargetType.Aircraft) + CreditsFor(TargetType.Ships)
                + CreditsFor(TargetType.Cruiser) + CreditsFor(TargetType.Buildings);
            float playedTimeInS = BattleSceneGod.DeadBuildables[TargetType.PlayedTime].GetPlayedTime();
            long timeCost = (long)(playedTimeInS * TimeCostPerS) / GetConfig("scoredivider", DefaultScoreDivider);
            return credits * ScorePerCredit / Math.Max(timeCost, 1) >= GetConfig("coin1threshold", DefaultThreshold);
        }
    }

    private static long CreditsFor(TargetType type) => BattleSceneGod.DeadBuildables[type].GetTotalDamageInCredits();

    private static int GetConfig(string key, int fallback) =>
        StaticData.GameConfigs.TryGetValue(key, out int value) && value >= 1 ? value : fallback;
}
