namespace Ironwake.Diagnostics;

/// <summary>The game's hook for reports of crashes and errors.</summary>
// PENDING(issue 20): all but the player's id.
public static class BetaCrashReporter
{
    public static string? UserId { get; private set; }

    public static void SetUserId(string? userId) => UserId = userId;
}
