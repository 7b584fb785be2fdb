using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Engine;
using Ironwake.Online;
using Ironwake.PvP.Matchplay;
using Ironwake.Scenes;
using Ironwake.UI.ScreensScene.BattleHubScreen;

namespace Ironwake.PvP.Ending;

/// <summary>What one match does to the rating of the player at this device, and to their place on the leaderboard.</summary>
/// <param name="OwnRating">As the match record has it.</param>
/// <param name="ShouldCountForRanked">False in a private match, and for a player who has chosen the practice arena.</param>
public sealed record MatchRanking(float OwnRating, float OpponentRating, bool ShouldCountForRanked)
{
    /// <summary>The most that one match moves a rating.</summary>
    private const float K = 30;

    /// <summary>A player who is so far ahead is expected to win ten times as often.</summary>
    private const double TenfoldLead = 400;

    private static GameModel Game => DataProvider.GameModel;

    public static MatchRanking Of(SynchedServerData record, bool isPrivate) => new(
        record.GetPlayer(record.GetTeam()).Rating.Value, record.Opponent.Rating.Value, !isPrivate && Game.GameMap != (int)Map.PracticeWreckyards);

    /// <summary>The score that the player with the second rating is expected to make against the other.</summary>
    public static float Probability(float rating1, float rating2) => (float)(1 / (1 + Math.Pow(10, (rating1 - rating2) / TenfoldLead)));

    public static void ApplyPvpWinStreak(bool localWon) => Game.PvpWinStreak = localWon ? Game.PvpWinStreak + 1 : 0;

    /// <summary>Nobody waits for the leaderboard.</summary>
    public void Rate(bool wasVictory)
    {
        float rating = OwnRating + K * ((wasVictory ? 1 : 0) - Probability(OpponentRating, OwnRating));

        // The host writes the record, and could have put any rating there.
        if ((wasVictory ? rating - Game.BattleWinScore : Game.BattleWinScore - rating) is >= 0 and <= K)
            Game.BattleWinScore = rating;

        // The board lists only players whose name it has been told.
        if (GameHost.Current.Preferences.GetNumber(ScreensSceneGod.NameIsSetPreference) != 0)
            TellLeaderboardAsync().Forget("Telling the leaderboard");
    }

    /// <summary>What doesn't arrive is told anew when the menus open.</summary>
    public static async Task TellLeaderboardAsync()
    {
        try
        {
            await OnlineServices.Current.Boards.AddScore(LeaderboardPanelScreenController.LeaderboardID, Game.BattleWinScore);
        }
        catch (RequestFailedException failure)
        {
            Log.Warning($"Failed to update player leaderboard score: {failure.Message}");
        }
    }
}
