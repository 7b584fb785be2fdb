namespace Ironwake.Achievements;

/// <summary>The one place where an achievement becomes unlocked.</summary>
// PENDING(issue 20): the back-ends, unlocking, and catching up from the saved game.
public sealed class AchievementService
{
    public static AchievementService Instance { get; } = new();

    public void Initialise() { }
}
