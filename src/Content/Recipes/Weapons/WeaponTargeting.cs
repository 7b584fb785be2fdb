namespace Ironwake.Content.Recipes.Weapons;

/// <summary>How a weapon finds its targets.</summary>
public enum WeaponTargeting
{
    /// <summary>What comes within its range.</summary>
    Proximity,

    /// <summary>What is within its range and beyond its least range.</summary>
    MinRange,

    /// <summary>What is in a square that reaches as far as its range.</summary>
    Square,

    /// <summary>Ships within its range, looked for now and then.</summary>
    Manual,

    /// <summary>The enemy's buildings and cruiser, wherever they are.</summary>
    Global,

    /// <summary>Only ever the enemy cruiser.</summary>
    Static,

    /// <summary>The player's choice, then attackers, then what is in range.</summary>
    Ship,
}
