namespace Ironwake.Scenes.Test.Campaign;

/// <summary>How one captain's battle has gone.</summary>
/// <param name="HasEnemyActed">Whether the enemy has begun a building, or its script has acted. A boss is its own weapon.</param>
/// <param name="Error">The first one in the log, which ended the battle.</param>
/// <param name="IdleWeapon">What hurt nobody for a minute, though it could.</param>
internal sealed record Outcome(Ending Ending, int TimeInS, bool HasEnemyActed, string? Error = null, string? IdleWeapon = null)
{
    public override string ToString() => Ending switch
    {
        Ending.Won => $"W{TimeInS / 60,2}:{TimeInS % 60:00}",
        Ending.Lost => $"L{TimeInS / 60,2}:{TimeInS % 60:00}",
        Ending.Undecided => Error is null ? "   =  " : " ERROR",
        _ => throw new InvalidOperationException($"Unknown ending: {Ending}"),
    };
}
