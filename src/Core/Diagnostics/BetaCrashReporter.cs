using System.Collections.Concurrent;
using Ironwake.Engine;
using Ironwake.Engine.Storage;

namespace Ironwake.Diagnostics;

/// <summary>
/// The game's hook for reports of crashes and errors. It collects them from any thread and hands them on once a frame;
/// no service listens, so nothing leaves the machine.
/// </summary>
public sealed class BetaCrashReporter : SceneComponent
{
    private const string InstallIdKey = "iw.install_id";

    private readonly ConcurrentQueue<LogEvent> _pending = new();
    private readonly Dictionary<string, string> _customKeys = [];

    /// <summary>Where a reporting service would listen. Raised on the main thread.</summary>
    public event Action<LogEvent>? NonFatalRecorded;

    public static BetaCrashReporter? Instance { get => field.Exists() ? field : null; private set; }

    public string InstallId { get; private set; } = "";

    public string CurrentSceneName { get; private set; } = "";

    public string? UserId { get; private set; }

    public IReadOnlyDictionary<string, string> CustomKeys => _customKeys;

    public static void Bootstrap()
    {
        if (Instance is null)
            GameHost.Current.Scenes.Persistent.Create("[BetaCrashReporter]").AddComponent<BetaCrashReporter>();
    }

    public static void SetUserId(string? userId)
    {
        if (!string.IsNullOrWhiteSpace(userId))
            Instance?.UserId = userId;
    }

    public static void SetCustomKey(string? key, string value)
    {
        if (!string.IsNullOrWhiteSpace(key))
            Instance?._customKeys[key] = value;
    }

    protected override void OnCreated()
    {
        if (Instance is not null)
        {
            SceneObject.Destroy();
            return;
        }

        Instance = this;
        InstallId = GetOrCreateInstallId();
        CurrentSceneName = GameHost.Current.Scenes.Active.Name;
        GameHost.Current.Scenes.Loaded += OnSceneLoaded;
        Log.Written += OnLogWritten;
        AppDomain.CurrentDomain.UnhandledException += OnUnhandledException;
    }

    protected override void OnFrame()
    {
        // What a listener logs waits for the next frame.
        for (int left = _pending.Count; left > 0 && _pending.TryDequeue(out LogEvent logEvent); left--)
            NonFatalRecorded?.Invoke(logEvent);
    }

    protected override void OnGone()
    {
        GameHost.Current.Scenes.Loaded -= OnSceneLoaded;
        Log.Written -= OnLogWritten;
        AppDomain.CurrentDomain.UnhandledException -= OnUnhandledException;
    }

    private static string GetOrCreateInstallId()
    {
        Preferences preferences = GameHost.Current.Preferences;
        if (preferences.GetText(InstallIdKey).Length == 0)
            preferences.Set(InstallIdKey, Guid.NewGuid().ToString("N"));
        return preferences.GetText(InstallIdKey);
    }

    private void OnSceneLoaded(Scene scene) => CurrentSceneName = scene.Name;

    private void OnLogWritten(LogLine line)
    {
        if (line.Level == LogLevel.Error)
            _pending.Enqueue(new LogEvent(line.Text, line.Exception));
    }

    private void OnUnhandledException(object sender, UnhandledExceptionEventArgs e) => _pending.Enqueue(e.ExceptionObject is Exception exception
        ? new LogEvent(exception.Message, exception)
        : new LogEvent("Unhandled exception (non-Exception object)", null));

    public readonly record struct LogEvent(string Message, Exception? Exception);
}
