using Ironwake.Engine;

namespace Ironwake.Analytics;

/// <summary>Sends the game's events to the platform's analytics. It stays for the whole run.</summary>
// PENDING(issue 20): the events, and the bridge that sends them.
public sealed class FirebaseAnalyticsManager : SceneComponent
{
    public static FirebaseAnalyticsManager? Instance { get => field.Exists() ? field : null; private set; }

    public void SetUserId(string userId) { }

    public void SetUserProperty(string propertyName, string value) { }

    public void LogTutorialComplete(string tutorialId) { }

    public void LogLevelComplete(string levelId, int levelNum, string gameMode, float timeSpent, long score) { }

    public void LogLevelFail(string levelId, int levelNum, string gameMode, float timeSpent, string reason) { }

    public void LogPlayerProgression(int currentLevel, int levelsCompleted, float playTime) { }

    protected override void OnCreated() => Instance = this;
}
