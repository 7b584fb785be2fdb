namespace Ironwake.Gauntlet;

/// <summary>How good a card or perk is. The numbers are part of the saved game.</summary>
public enum GauntletGrade
{
    Common = 0,
    Rare = 1,
    Epic = 2,
    Legendary = 3,
}
