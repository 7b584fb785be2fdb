namespace Ironwake.PvP;

/// <summary>How good the way to the relay is, as the matchmaking screens show it.</summary>
public enum ConnectionQuality
{
    DEAD = 0,
    LOW = 1,
    MID = 2,
    HIGH = 3,
}
