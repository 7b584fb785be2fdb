/*
 * Turns what happens in the game into named events with typed parameters and hands them to
 * LogEvent in the other half of the class. Two methods also set a user property, which describes
 * the player from then on and not a single moment. The two differ before initialisation: LogEvent
 * drops an event, whereas SetUserProperty keeps the value and sends it later.
 */
using System.Globalization;

namespace Ironwake.Analytics;

// The named events. Their names, and the names and types of their parameters, are what the service knows them by.
public sealed partial class FirebaseAnalyticsManager
{
    /// <summary>
    /// Both limits are exclusive upper bounds in LogReturnUser, so the smaller one has to be tested
    /// first.
    /// </summary>
    private const int DaysOfACasualReturn = 3;
    private const int DaysInAWeek = 7;

    public void LogLevelStart(string levelId, int levelNumber, string gameMode, int attemptNumber) => LogEvent(
        "level_start", ("level_id", levelId), ("level_number", levelNumber), ("game_mode", gameMode), ("attempt_number", attemptNumber));

    /// <param name="score">The service takes 32 bits; a greater score is sent as the greatest of those.</param>
    public void LogLevelComplete(string levelId, int levelNumber, string gameMode, float timeSpent, long score) => LogEvent(
        "level_complete", ("level_id", levelId), ("level_number", levelNumber), ("game_mode", gameMode),
        ("time_spent_seconds", timeSpent), ("score", int.CreateSaturating(score)), ("success", true));

    public void LogLevelFail(string levelId, int levelNumber, string gameMode, float timeSpent, string failReason) => LogEvent(
        "level_fail", ("level_id", levelId), ("level_number", levelNumber), ("game_mode", gameMode),
        ("time_spent_seconds", timeSpent), ("fail_reason", failReason));

    /// <param name="playTime">In minutes.</param>
    public void LogPlayerProgression(int currentLevel, int totalLevelsCompleted, int playTime)
    {
        LogEvent(
            "player_progression",
            ("current_level", currentLevel), ("total_levels_completed", totalLevelsCompleted), ("total_play_time_minutes", playTime));
        // User properties are text, and the invariant culture keeps the digits and sign the same
        // in every locale. Before initialisation this value is queued although the event above is
        // lost.
        SetUserProperty("current_level", currentLevel.ToString(CultureInfo.InvariantCulture));
    }

    public void LogTutorialComplete(string tutorialId) => LogEvent("tutorial_complete", ("tutorial_id", tutorialId));

    public void LogTutorialSkip(string tutorialId) => LogEvent("tutorial_skip", ("tutorial_id", tutorialId));

    public void LogUnlockAchievement(string achievementId, string achievementType) =>
        LogEvent("unlock_achievement", ("achievement_id", achievementId), ("achievement_type", achievementType));

    /// <summary>
    /// Earning and spending both send the amount as "value", exactly as given. The event's name
    /// tells the direction, so neither method changes the sign.
    /// </summary>
    public void LogEarnVirtualCurrency(string currencyName, int amount, string source) =>
        LogEvent("earn_virtual_currency", ("virtual_currency_name", currencyName), ("value", amount), ("source", source));

    public void LogSpendVirtualCurrency(string currencyName, int amount, string itemName) =>
        LogEvent("spend_virtual_currency", ("virtual_currency_name", currencyName), ("value", amount), ("item_name", itemName));

    /// <summary>
    /// A null or empty class is replaced by the screen's name, so "screen_class" isn't dropped by
    /// LogEvent's filter for want of a value.
    /// </summary>
    public void LogScreenView(string screenName, string? screenClass = null) =>
        LogEvent("screen_view", ("screen_name", screenName), ("screen_class", string.IsNullOrEmpty(screenClass) ? screenName : screenClass));

    public void LogButtonClick(string buttonName, string screenName) =>
        LogEvent("button_click", ("button_name", buttonName), ("screen_name", screenName));

    public void LogDailyLogin(int daysSinceInstall, int consecutiveDays) =>
        LogEvent("daily_login", ("days_since_install", daysSinceInstall), ("consecutive_days", consecutiveDays));

    public void LogReturnUser(int daysSinceLastSession)
    {
        LogEvent("user_return", ("days_since_last_session", daysSinceLastSession));
        // The first arm that fits wins: 2 days give "active", 3 to 6 "returning_casual", and 7 or
        // more "returning_after_week". A later return overwrites the category.
        SetUserProperty("user_category", daysSinceLastSession switch
        {
            < DaysOfACasualReturn => "active",
            < DaysInAWeek => "returning_casual",
            _ => "returning_after_week",
        });
    }
}
