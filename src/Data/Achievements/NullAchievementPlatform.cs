/*
 * Writes an unlock to the log under the platform name it was constructed with, whether or not the
 * achievement has any store id.
 */
using Ironwake.Engine;

namespace Ironwake.Achievements;

/// <summary>Tells only the log.</summary>
public sealed class NullAchievementPlatform(string platformName) : IAchievementPlatform
{
    public string PlatformName => platformName;

    public void Initialise() { }

    public void Unlock(AchievementId id, AchievementCatalog.PlatformIds platformIds) =>
        Log.Information($"[Achievements:{platformName}] Unlock {id} ({platformIds.DisplayName})");
}
