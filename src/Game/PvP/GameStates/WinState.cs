namespace Ironwake.PvP.GameStates;

/// <summary>How a match has ended, if it has.</summary>
public enum WinState
{
    Invalid = 0,
    Win = 1,
    Loss = 2,
}
