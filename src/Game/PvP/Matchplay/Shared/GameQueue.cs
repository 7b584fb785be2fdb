namespace Ironwake.PvP.Matchplay.Shared;

/// <summary>Where players wait for a matchmaker.</summary>
public enum GameQueue
{
    Casual = 0,
    Competitive = 1,
}
