namespace Ironwake.PvP;

/// <summary>A player's side in an online battle. The host is player A on the left, the guest player B on the right.</summary>
public enum Team
{
    LEFT = 0,
    RIGHT = 1,
}
