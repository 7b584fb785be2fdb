using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Engine;
using Ironwake.Engine.Storage;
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

    /// <summary>
    /// The id under which a leaderboard was last told the rating. Each server has its own board, and its own id for the player.
    /// </summary>
    private const string ToldPreference = "RATINGTOLD";

    private const string NotYetTold = "-";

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

        GameHost.Current.Preferences.Set(ToldPreference, NotYetTold);
        TellLeaderboardAsync().Forget("Telling the leaderboard");
    }

    /// <summary>
    /// The menus try again, for a match that was lost with the link, or fought at another server. The board lists only players
    /// whose name it has been told, and nobody who was never rated.
    /// </summary>
    public static async Task TellLeaderboardAsync()
    {
        Preferences preferences = GameHost.Current.Preferences;
        string told = preferences.GetText(ToldPreference);
        string? playerId = OnlineServices.Current.SignIn.PlayerId;
        bool wasNeverRated = told.Length == 0 && Game.BattleWinScore == 0;
        if (playerId is null || told == playerId || wasNeverRated || preferences.GetNumber(ScreensSceneGod.NameIsSetPreference) == 0)
            return;

        try
        {
            await OnlineServices.Current.Boards.AddScore(LeaderboardPanelScreenController.LeaderboardID, Game.BattleWinScore);
            preferences.Set(ToldPreference, playerId);
        }
        catch (RequestFailedException failure)
        {
            Log.Warning($"Failed to update player leaderboard score: {failure.Message}");
        }
    }
}
