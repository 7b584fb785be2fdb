namespace Ironwake.Platform;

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
