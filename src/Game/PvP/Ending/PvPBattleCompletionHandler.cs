using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Engine;
using Ironwake.Engine.Network;
using Ironwake.PostBattleScreen;
using Ironwake.PvP.ApplicationLifecycle;
using Ironwake.Scenes;
using Ironwake.UI.ScreensScene.BattleHubScreen;
using Ironwake.Utils;
using Ironwake.Utils.BattleScene;
using Ironwake.Utils.Threading;

namespace Ironwake.PvP.Ending;

/// <summary>
/// Completes an online battle on this device, once: books it at once, lets the player watch the end, and then gives up
/// the session and the scene. It is made when the battle's set-up begins.
/// </summary>
public sealed class PvPBattleCompletionHandler(MatchRanking ranking, IDeferrer realTimeDeferrer, Action playClosingVignette) : IBattleCompletionHandler
{
    public const float POST_GAME_WAIT_TIME_IN_S = 10;
    private const float CLOSE_VIGNETTE_LEAD_TIME_IN_S = 1;

    /// <summary>Several times what a fleet can destroy, or an enemy build, in a second of a battle.</summary>
    private const long MostDestructionPerS = 3000;

    private readonly float _registeredTime = GameHost.Current.Clock.Time;

    public event EventHandler? BattleCompleted;

    public bool IsCompleted { get; private set; }

    /// <summary>Game time since the set-up began.</summary>
    public float BattleTimeInS => GameHost.Current.Clock.Time - _registeredTime;

    private static GameModel Game => DataProvider.GameModel;

    /// <summary>The battle has become a match, which costs the arena's fee.</summary>
    public void ChargeFee()
    {
        if (IsCompleted)
            return;

        Arena arena = ArenaFacts.Find(Game.GameMap) ?? default;

        // Nobody asks before a private match whether the player has it all.
        BattleReward fee = new((int)Math.Min(Game.Coins, arena.CostCoins), Math.Min(Game.Credits, arena.CostCredits));
        PvPBattleSceneGodTunnel.Fee = fee;
        Game.Coins -= fee.Coins;
        Game.Credits -= fee.Credits;
        DataProvider.SaveGame();
    }

    /// <summary>A cruiser or the opponent is lost. The results follow.</summary>
    /// <param name="wasVictory">For the player at this device.</param>
    /// <param name="destructionScore">What this player's lifetime destruction grows by.</param>
    /// <param name="delayInS">How much longer than usual the end is watched.</param>
    public void CompleteBattle(bool wasVictory, long destructionScore, float delayInS = 0)
    {
        if (!TryComplete())
            return;

        // The other player has a hand in this figure, and a rank is for good.
        destructionScore = Math.Min(destructionScore, (long)(BattleTimeInS * MostDestructionPerS));
        PvPDestructionRecap.CaptureFromTunnel(wasVictory, destructionScore);
        BattleReward reward = PvPDestructionRecap.Current.CalculateRewards();
        Game.Coins += reward.Coins;
        Game.Credits += reward.Credits;
        if (ranking.ShouldCountForRanked && !PvPDestructionRecap.IsShort(BattleTimeInS))
        {
            ranking.Rate(wasVictory);
            MatchRanking.ApplyPvpWinStreak(wasVictory);
        }

        Game.LifetimeDestructionScore += destructionScore;
        Game.BestDestructionScore = Math.Max(Game.BestDestructionScore, destructionScore);
        DataProvider.SaveGame();
        Close(POST_GAME_WAIT_TIME_IN_S + delayInS, GoToResults);
    }

    /// <summary>The player gives up, or their own link ends in the countdown. The hub follows.</summary>
    /// <param name="message">What the hub tells the player; empty for nothing.</param>
    public void CompleteBattle(string message)
    {
        if (!TryBookDefeat())
            return;

        // At once, for nothing may happen to a match that is lost already.
        NetSession.Current?.Shutdown();
        Close(CLOSE_VIGNETTE_LEAD_TIME_IN_S, () => MatchmakingExit.Leave(message));
    }

    /// <summary>The opponent has left before the battle began. It counts for nothing.</summary>
    /// <param name="message">What the hub tells the player.</param>
    public void CallOff(string message)
    {
        if (TryComplete())
            Close(CLOSE_VIGNETTE_LEAD_TIME_IN_S, () => MatchmakingExit.Leave(message));
    }

    /// <summary>For a player who walks away, however short the battle was. It costs rating, but not the streak.</summary>
    /// <returns>False if the battle has been completed before.</returns>
    public bool TryBookDefeat()
    {
        if (!TryComplete())
            return false;

        if (ranking.ShouldCountForRanked)
            ranking.Rate(wasVictory: false);
        DataProvider.SaveGame();
        return true;
    }

    private static void GoToResults()
    {
        NetSession.Current?.Shutdown(discardQueue: true);
        SessionObjects.DestroyAll();
        ArenaSelectPanelScreenController.PrivateMatch = false;
        SceneNavigator.GoToScene(SceneNames.PvP_DESTRUCTION_SCENE, stopMusic: true);
    }

    private bool TryComplete()
    {
        if (IsCompleted)
            return false;

        IsCompleted = true;
        MatchmakingScreens.Close();
        BattleCompleted?.Invoke(this, EventArgs.Empty);
        return true;
    }

    private void Close(float afterS, Action leave)
    {
        realTimeDeferrer.Defer(playClosingVignette, afterS - CLOSE_VIGNETTE_LEAD_TIME_IN_S);
        realTimeDeferrer.Defer(leave, afterS);
    }
}
