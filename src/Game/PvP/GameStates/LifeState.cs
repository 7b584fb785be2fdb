namespace Ironwake.PvP.GameStates;

/// <summary>Whether a character can act.</summary>
public enum LifeState
{
    Alive = 0,
    Fainted = 1,
    Dead = 2,
}
