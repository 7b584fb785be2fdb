namespace Ironwake.Platform;

/// <summary>What the device offers beyond the engine. A program for another device sets its own before the first scene.</summary>
public static class PlatformServices
{
    public static IAnalyticsBridge Analytics { get; set; } = NoTelephone.Instance;

    public static IStoreAchievements Achievements { get; set; } = NoTelephone.Instance;

    public static IActivity Activity { get; set; } = NoTelephone.Instance;

    public static IAppActivation Activation { get; set; } = NoTelephone.Instance;

    public static void Reset() =>
        (Analytics, Achievements, Activity, Activation) = (NoTelephone.Instance, NoTelephone.Instance, NoTelephone.Instance, NoTelephone.Instance);
}

/// <summary>The way to a telephone's analytics. Any call may throw.</summary>
public interface IAnalyticsBridge
{
    bool IsAvailable { get; }

    void EnableCollection();

    /// <param name="parameters">Texts, whole numbers, floats and truth values, in order; null if there are none.</param>
    void LogEvent(string eventName, IReadOnlyList<(string Name, object Value)>? parameters);

    void SetUserId(string userId);

    void SetUserProperty(string propertyName, string value);
}

/// <summary>The achievements that Google Play Games keeps for the player.</summary>
public interface IStoreAchievements
{
    /// <summary>Whether this device has the store at all.</summary>
    bool IsAvailable { get; }

    /// <summary>Whether it takes requests yet.</summary>
    bool IsReady { get; }

    void Unlock(string id, Action<bool> completed);
}
