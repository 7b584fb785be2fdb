namespace Ironwake.Achievements;

/// <summary>A store that is told of unlocked achievements.</summary>
public interface IAchievementPlatform
{
    string PlatformName { get; }

    void Initialise();

    void Unlock(AchievementId id, AchievementCatalog.PlatformIds platformIds);
}
