using Ironwake.Buildables;
using Ironwake.Data;
using Ironwake.PostBattleScreen;
using Ironwake.Scenes.BattleScene;

namespace Ironwake.UI.BattleScene.Currency;

/// <summary>The first coin of the reckoning after the battle. The score falls with time, so it can be lost again.</summary>
public static class GuaranteedCoin
{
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
            return BattleReward.CalculateCoins(BattleReward.CalculateScore(playedTimeInS, credits)) > 0;
        }
    }

    private static long CreditsFor(TargetType type) => BattleSceneGod.DeadBuildables[type].GetTotalDamageInCredits();
}
