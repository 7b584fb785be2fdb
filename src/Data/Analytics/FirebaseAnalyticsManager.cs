/*
 * Hands events, the user's id and user properties to the platform's analytics bridge once
 * collection has been enabled on the first frame. Until then events are dropped, while the id and
 * properties wait in fields that FlushPendingIdentity replays. Calls to the bridge that send or
 * enable something go through Send, which turns an exception into a log line. A session runs from
 * initialisation or resume to pause or quit, and its start time and event count are reset
 * together.
 */
using System.Runtime.InteropServices;
using Ironwake.Data;
using Ironwake.Engine;
using Ironwake.Platform;

namespace Ironwake.Analytics;

/// <summary>
/// Sends the game's events to the platform's analytics and measures its sessions. It stays for the whole run, and no
/// failure reaches a caller. Where the platform has no analytics it is silent.
/// </summary>
public sealed partial class FirebaseAnalyticsManager : SceneComponent
{
    /// <summary>
    /// Setting a name again replaces its value, so the replay sends the last value for each name.
    /// </summary>
    private readonly OrderedDictionary<string, string> _pendingUserProperties = [];
    private string? _pendingUserId;
    private bool _isInitialised;
    private DateTimeOffset _sessionStartTime;
    /// <summary>
    /// Counts attempts, including those that fail in Send. LogSessionStart resets it before its own
    /// event, which therefore counts as the first.
    /// </summary>
    private int _sessionEventCount;

    /// <summary>
    /// Reads as null once the held component no longer exists, so that callers don't use a dead one
    /// and OnCreated lets a new one take over.
    /// </summary>
    public static FirebaseAnalyticsManager? Instance { get => field.Exists() ? field : null; private set; }

    private static IAnalyticsBridge Bridge => PlatformServices.Analytics;

    private static DateTimeOffset Now => GameHost.Current.TimeProvider.GetUtcNow();

    /// <param name="parameters">What is no text, number or truth value is left out, so pass an enumeration's name.</param>
    public void LogEvent(string eventName, params (string Name, object? Value)[] parameters)
    {
        if (!_isInitialised)
        {
            // The event is lost either way; the warning is limited to platforms that have
            // analytics, so the others don't fill the log.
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
        // A second component removes its whole scene object and returns before it subscribes,
        // otherwise each session's end would be logged twice on quitting.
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

    /// <summary>
    /// For a duplicate, which never subscribed, the removal does nothing.
    /// </summary>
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
        // The flag has to be set before the calls below: with it unset, LogEvent would drop the
        // session's first event, and SetUserProperty would write to the dictionary that
        // FlushPendingIdentity is going through. If enabling fails, the flag stays false and no
        // later call here tries again.
        _isInitialised = Send(Bridge.EnableCollection, "Firebase Analytics initialized successfully", "Initialization failed");
        if (!_isInitialised)
            return;

        LogSessionStart();
        FlushPendingIdentity();
    }

    private void FlushPendingIdentity()
    {
        // With nothing queued the id is null and SetUserId ignores it. The queue is emptied
        // afterwards even if a send failed.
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

    /// <summary>
    /// The arguments are evaluated before LogEvent raises the count, so this event isn't in it: a
    /// start and two other events give 3. The length is cut to whole seconds, 59.9 becoming 59.
    /// </summary>
    private void LogSessionEnd() => LogEvent(
        "session_end", ("session_length_seconds", (long)(Now - _sessionStartTime).TotalSeconds), ("events_in_session", _sessionEventCount));

    private void OnQuitRequested(QuitRequest request) => LogSessionEnd();
}
