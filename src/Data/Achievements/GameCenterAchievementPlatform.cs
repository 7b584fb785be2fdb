/*
 * Writes a log line for an unlock whose Game Center id isn't empty and passes over one without an
 * id in silence; it makes no call to Game Center itself.
 */
using Ironwake.Engine;

namespace Ironwake.Achievements;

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
