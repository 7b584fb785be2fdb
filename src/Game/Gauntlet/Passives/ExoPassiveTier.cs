namespace Ironwake.Gauntlet.Passives;

/// <summary>The three ranks of a captain's passive bonuses.</summary>
public enum ExoPassiveTier
{
    S,
    A,
    B,
}
