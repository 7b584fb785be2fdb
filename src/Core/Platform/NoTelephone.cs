namespace Ironwake.Platform;

/// <summary>A desktop: it has none of a telephone's services, and nothing leaves it.</summary>
public sealed class NoTelephone : IAnalyticsBridge, IStoreAchievements, IActivity, IAppActivation
{
    /// <summary>A desktop starts a program with the link as an argument, and tells a running one nothing.</summary>
    public event Action<string>? LinkOpened { add { } remove { } }

    public static NoTelephone Instance { get; } = new();

    public string? LaunchLink => null;

    public bool IsBatchMode => false;

    public bool IsAvailable => false;

    public bool IsReady => false;

    public void EnableCollection() { }

    public void LogEvent(string eventName, IReadOnlyList<(string Name, object Value)>? parameters) { }

    public void SetUserId(string userId) { }

    public void SetUserProperty(string propertyName, string value) { }

    public void Unlock(string id, Action<bool> completed) => completed(false);

    public void RunOnUiThread(Action task) { }

    public void SetSystemUiVisibility(int flags) { }

    public void FinishAndRemoveTask() { }

    public void FinishAffinity() { }

    public void Finish() { }
}
