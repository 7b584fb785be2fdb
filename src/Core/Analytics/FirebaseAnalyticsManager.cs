using System.Globalization;
using System.Runtime.InteropServices;
using Ironwake.Data;
using Ironwake.Engine;
using Ironwake.Platform;

namespace Ironwake.Analytics;

/// <summary>
/// Sends the game's events to the platform's analytics and measures its sessions. It stays for the whole run, and no
/// failure reaches a caller. Where the platform has no analytics it is silent.
/// </summary>
public sealed class FirebaseAnalyticsManager : SceneComponent
{
    private const int DaysOfACasualReturn = 3;
    private const int DaysInAWeek = 7;

    private readonly OrderedDictionary<string, string> _pendingUserProperties = [];
    private string? _pendingUserId;
    private bool _isInitialised;
    private DateTimeOffset _sessionStartTime;
    private int _sessionEventCount;

    public static FirebaseAnalyticsManager? Instance { get => field.Exists() ? field : null; private set; }

    private static IAnalyticsBridge Bridge => PlatformServices.Analytics;

    private static DateTimeOffset Now => GameHost.Current.TimeProvider.GetUtcNow();

    /// <param name="parameters">What is no text, number or truth value is left out, so pass an enumeration's name.</param>
    public void LogEvent(string eventName, params (string Name, object? Value)[] parameters)
    {
        if (!_isInitialised)
        {
            if (Bridge.IsAvailable)
                Log.Warning($"[Firebase] Cannot log event '{eventName}' - not initialized");
            return;
        }

        _sessionEventCount++;
        (string, object)[]? bundle = parameters.Length == 0 ? null :
        [
            .. from parameter in parameters
               where parameter.Value is string or int or long or float or double or bool
               select (parameter.Name, parameter.Value!),
        ];
        Send(() => Bridge.LogEvent(eventName, bundle), $"Event logged: {eventName}", $"Failed to log event '{eventName}'");
    }

    public void SetUserId(string? userId)
    {
        if (string.IsNullOrEmpty(userId))
            return;

        if (_isInitialised)
        {
            Send(() => Bridge.SetUserId(userId), $"User ID set: {userId}", "Failed to set user ID");
            return;
        }

        _pendingUserId = userId;
        Log.Information("[Firebase] Not yet initialized - queued user ID for replay");
    }

    public void SetUserProperty(string? propertyName, string value)
    {
        if (string.IsNullOrEmpty(propertyName))
            return;

        if (_isInitialised)
            Send(() => Bridge.SetUserProperty(propertyName, value), $"User property set: {propertyName} = {value}", "Failed to set user property");
        else
            _pendingUserProperties[propertyName] = value;
    }

    protected override void OnCreated()
    {
        if (Instance is not null)
        {
            SceneObject.Destroy();
            return;
        }

        Instance = this;
        GameHost.Current.Scenes.Keep(SceneObject);
        GameHost.Current.QuitRequested += OnQuitRequested;
    }

    protected override void OnFirstFrame() => InitialiseFirebase();

    protected override void OnApplicationPause(bool isPaused)
    {
        if (isPaused)
            LogSessionEnd();
        else
            LogSessionStart();
    }

    protected override void OnGone() => GameHost.Current.QuitRequested -= OnQuitRequested;

    private static bool Send(Action call, string success, string failure)
    {
        try
        {
            call();
            Log.Information($"[Firebase] {success}");
            return true;
        }
        catch (Exception exception)
        {
            Log.Error($"[Firebase] {failure}: {exception.Message}");
            return false;
        }
    }

    private void InitialiseFirebase()
    {
        if (!Bridge.IsAvailable)
            return;

        Log.Information("[Firebase] Initializing Firebase Analytics...");
        _isInitialised = Send(Bridge.EnableCollection, "Firebase Analytics initialized successfully", "Initialization failed");
        if (!_isInitialised)
            return;

        LogSessionStart();
        FlushPendingIdentity();
    }

    private void FlushPendingIdentity()
    {
        SetUserId(_pendingUserId);
        foreach ((string name, string value) in _pendingUserProperties)
            SetUserProperty(name, value);
        _pendingUserId = null;
        _pendingUserProperties.Clear();
    }

    private void LogSessionStart()
    {
        _sessionEventCount = 0;
        _sessionStartTime = Now;
        if (_isInitialised)
        {
            LogEvent(
                "game_session_begin",
                ("platform", RuntimeInformation.RuntimeIdentifier),
                ("app_version", SaveVersioning.ApplicationVersion),
                ("nimbus_version", typeof(GameHost).Assembly.GetName().Version?.ToString()));
        }
    }

    private void LogSessionEnd() => LogEvent(
        "session_end", ("session_length_seconds", (long)(Now - _sessionStartTime).TotalSeconds), ("events_in_session", _sessionEventCount));

    private void OnQuitRequested(QuitRequest request) => LogSessionEnd();

    // The named events. Their names, and the names and types of their parameters, are what the service knows them by.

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
        SetUserProperty("current_level", currentLevel.ToString(CultureInfo.InvariantCulture));
    }

    public void LogTutorialComplete(string tutorialId) => LogEvent("tutorial_complete", ("tutorial_id", tutorialId));

    public void LogTutorialSkip(string tutorialId) => LogEvent("tutorial_skip", ("tutorial_id", tutorialId));

    public void LogUnlockAchievement(string achievementId, string achievementType) =>
        LogEvent("unlock_achievement", ("achievement_id", achievementId), ("achievement_type", achievementType));

    public void LogEarnVirtualCurrency(string currencyName, int amount, string source) =>
        LogEvent("earn_virtual_currency", ("virtual_currency_name", currencyName), ("value", amount), ("source", source));

    public void LogSpendVirtualCurrency(string currencyName, int amount, string itemName) =>
        LogEvent("spend_virtual_currency", ("virtual_currency_name", currencyName), ("value", amount), ("item_name", itemName));

    public void LogScreenView(string screenName, string? screenClass = null) =>
        LogEvent("screen_view", ("screen_name", screenName), ("screen_class", string.IsNullOrEmpty(screenClass) ? screenName : screenClass));

    public void LogButtonClick(string buttonName, string screenName) =>
        LogEvent("button_click", ("button_name", buttonName), ("screen_name", screenName));

    public void LogDailyLogin(int daysSinceInstall, int consecutiveDays) =>
        LogEvent("daily_login", ("days_since_install", daysSinceInstall), ("consecutive_days", consecutiveDays));

    public void LogReturnUser(int daysSinceLastSession)
    {
        LogEvent("user_return", ("days_since_last_session", daysSinceLastSession));
        SetUserProperty("user_category", daysSinceLastSession switch
        {
            < DaysOfACasualReturn => "active",
            < DaysInAWeek => "returning_casual",
            _ => "returning_after_week",
        });
    }
}
