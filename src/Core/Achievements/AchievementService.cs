using Ironwake.Analytics;
using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Engine;

namespace Ironwake.Achievements;

/// <summary>The one place where an achievement becomes unlocked. The saved game keeps it; the stores and analytics are told.</summary>
public sealed class AchievementService(params IAchievementPlatform[] platforms)
{
    private bool _isInitialised;

    public static AchievementService Instance { get; private set; } = CreateForThisGame();

    private static GameModel? Game => DataProvider.IsGameLoaded ? DataProvider.GameModel : null;

    /// <summary>The next saved game gets a service that has yet to catch up with it.</summary>
    public static void Reset() => Instance = CreateForThisGame();

    public void Initialise()
    {
        if (_isInitialised)
            return;

        _isInitialised = true;
        TellPlatforms("Initialize", platform => platform.Initialise());
        CatchUpFromSave();
    }

    public bool IsUnlocked(AchievementId id) => Game?.HasUnlockedAchievement((int)id) ?? false;

    /// <summary>Saves nothing: that is left to the battle's end, or whoever else calls.</summary>
    public void Unlock(AchievementId id)
    {
        Initialise();
        if (!AchievementCatalog.TryGet(id, out AchievementCatalog.PlatformIds ids))
        {
            Log.Warning($"[Achievements] Unknown achievement id {id}");
            return;
        }

        if (Game is not { } game || IsUnlocked(id))
            return;

        game.AddUnlockedAchievement((int)id);
        TellPlatforms($"Unlock({id})", platform => platform.Unlock(id, ids));
        FirebaseAnalyticsManager.Instance?.LogUnlockAchievement(id.ToString(), ids.DisplayName);
        Log.Information($"[Achievements] Unlocked {id} ({ids.DisplayName})");
    }

    public void EvaluateLifetime(long lifetimeDestructionScore)
    {
        foreach ((AchievementId id, long threshold) in AchievementCatalog.LifetimeDestructionThresholds)
        {
            if (lifetimeDestructionScore >= threshold)
                Unlock(id);
        }
    }

    public void EvaluateCampaignVictory(int levelNum) => UnlockBosses(bossLevel => bossLevel == levelNum);

    /// <summary>Awards what the saved game has earned already, as after a merge with another device's.</summary>
    public void CatchUpFromSave()
    {
        if (Game is not { } game)
            return;

        int numBefore = game.UnlockedAchievements.Count;
        EvaluateLifetime(game.LifetimeDestructionScore);
        CatchUpBosses(game);
        if (game.UnlockedAchievements.Count > numBefore)
            DataProvider.SaveGame();
    }

    public void CatchUpBosses(GameModel game) => UnlockBosses(bossLevel => game.CompletedLevels.Any(level => level.LevelNum == bossLevel));

    private static AchievementService CreateForThisGame() => new(new GooglePlayAchievementPlatform());

    private void UnlockBosses(Func<int, bool> isWon)
    {
        foreach ((AchievementId id, int levelNum) in AchievementCatalog.Bosses)
        {
            if (isWon(levelNum))
                Unlock(id);
        }
    }

    private void TellPlatforms(string what, Action<IAchievementPlatform> tell)
    {
        foreach (IAchievementPlatform platform in platforms)
        {
            try
            {
                tell(platform);
            }
            catch (Exception exception)
            {
                Log.Warning($"[Achievements] {platform.PlatformName} {what} failed: {exception.Message}");
            }
        }
    }
}
