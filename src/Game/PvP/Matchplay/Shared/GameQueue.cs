namespace Ironwake.PvP.Matchplay.Shared;

/// <summary>Where players wait for a matchmaker.</summary>
public enum GameQueue
{
    Casual = 0,
    Competitive = 1,
}

/// <summary>What a matchmaker is asked to find. It has nothing to do with the saved game's mode.</summary>
public enum GameMode
{
    Starting = 0,
    Gambling = 1,
}
