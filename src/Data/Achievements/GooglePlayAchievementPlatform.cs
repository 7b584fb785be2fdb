/*
 * Passes an unlock to the platform's store if the achievement has a Google Play id and the store
 * is ready, and logs how it went. Unlock doesn't wait for the result, which reaches LogOutcome
 * through the store's callback.
 */
using Ironwake.Engine;
using Ironwake.Platform;

namespace Ironwake.Achievements;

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
        // An achievement without an id, or a platform without the store, is passed over without a
        // log line; a store that is merely not ready gets a warning.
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
