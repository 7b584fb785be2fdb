namespace Ironwake.PvP.GameStates;

/// <summary>What a player steers.</summary>
public enum CharacterTypeEnum
{
    Cruiser = 0,
}
