using Ironwake.Engine;
using Ironwake.Platform;

namespace Ironwake.Achievements;

/// <summary>A store that is told of unlocked achievements.</summary>
public interface IAchievementPlatform
{
    string PlatformName { get; }

    void Initialise();

    void Unlock(AchievementId id, AchievementCatalog.PlatformIds platformIds);
}

/// <summary>Tells only the log.</summary>
public sealed class NullAchievementPlatform(string platformName) : IAchievementPlatform
{
    public string PlatformName => platformName;

    public void Initialise() { }

    public void Unlock(AchievementId id, AchievementCatalog.PlatformIds platformIds) =>
        Log.Information($"[Achievements:{platformName}] Unlock {id} ({platformIds.DisplayName})");
}

/// <summary>Logs what Steam would be told.</summary>
public sealed class SteamAchievementPlatform : IAchievementPlatform
{
    public string PlatformName => "Steam";

    public void Initialise() => Log.Information("[Achievements:Steam] Unlocks stay local in this build");

    public void Unlock(AchievementId id, AchievementCatalog.PlatformIds platformIds)
    {
        if (platformIds.SteamApiName.Length > 0)
            Log.Information($"[Achievements:Steam] Would unlock {platformIds.SteamApiName} ({platformIds.DisplayName})");
    }
}

/// <summary>Logs what Game Center would be told.</summary>
public sealed class GameCenterAchievementPlatform : IAchievementPlatform
{
    public string PlatformName => "GameCenter";

    public void Initialise() => Log.Information("[Achievements:GameCenter] Not on iOS device — no-op");

    public void Unlock(AchievementId id, AchievementCatalog.PlatformIds platformIds)
    {
        if (platformIds.GameCenterId.Length > 0)
            Log.Information($"[Achievements:GameCenter] Would unlock {platformIds.GameCenterId} ({platformIds.DisplayName})");
    }
}

/// <summary>Reports to Google Play Games, once: what fails isn't tried again.</summary>
public sealed class GooglePlayAchievementPlatform : IAchievementPlatform
{
    private const string Tag = "[Achievements:GooglePlay]";

    public string PlatformName => "GooglePlay";

    public void Initialise() { }

    public void Unlock(AchievementId id, AchievementCatalog.PlatformIds platformIds)
    {
        IStoreAchievements store = PlatformServices.Achievements;
        string storeId = platformIds.GooglePlayId;
        if (storeId.Length == 0 || !store.IsAvailable)
            return;

        try
        {
            if (store.IsReady)
                store.Unlock(storeId, hasSucceeded => LogOutcome(storeId, hasSucceeded));
            else
                Log.Warning($"{Tag} Platform not ready for {storeId}");
        }
        catch (Exception exception)
        {
            Log.Warning($"{Tag} Unlock exception for {id}: {exception.Message}");
        }
    }

    private static void LogOutcome(string storeId, bool hasSucceeded)
    {
        if (hasSucceeded)
            Log.Information($"{Tag} Unlocked {storeId}");
        else
            Log.Warning($"{Tag} Unlock failed for {storeId}");
    }
}
