using Ironwake.Engine;

namespace Ironwake.Analytics;

/// <summary>Sends the game's events to the platform's analytics. It stays for the whole run.</summary>
// PENDING(issue 20): the events, and the bridge that sends them.
public sealed class FirebaseAnalyticsManager : SceneComponent
{
    public static FirebaseAnalyticsManager? Instance { get => field.Exists() ? field : null; private set; }

    public void SetUserId(string userId) { }

    public void SetUserProperty(string propertyName, string value) { }

    protected override void OnCreated() => Instance = this;
}
