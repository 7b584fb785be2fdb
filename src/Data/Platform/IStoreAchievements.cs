namespace Ironwake.Platform;

/// <summary>The achievements that Google Play Games keeps for the player.</summary>
public interface IStoreAchievements
{
    /// <summary>Whether this device has the store at all.</summary>
    bool IsAvailable { get; }

    /// <summary>Whether it takes requests yet.</summary>
    bool IsReady { get; }

    void Unlock(string id, Action<bool> completed);
}
