namespace Ironwake.PvP.GameStates;

/// <summary>Carries a match's outcome from one scene to the next.</summary>
public sealed class PersistentGameState
{
    public WinState WinState { get; private set; }

    public void SetWinState(WinState state) => WinState = state;

    public void Reset() => WinState = WinState.Invalid;
}

/// <summary>How a match has ended, if it has.</summary>
public enum WinState
{
    Invalid = 0,
    Win = 1,
    Loss = 2,
}
