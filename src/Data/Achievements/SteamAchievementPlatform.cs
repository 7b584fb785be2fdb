/*
 * Writes a log line for an unlock whose Steam API name isn't empty and passes over one without a
 * name in silence; it makes no call to Steam itself.
 */
using Ironwake.Engine;

namespace Ironwake.Achievements;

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
