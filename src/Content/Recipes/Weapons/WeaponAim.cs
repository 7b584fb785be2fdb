namespace Ironwake.Content.Recipes.Weapons;

/// <summary>How a weapon's barrels turn.</summary>
public enum WeaponAim
{
    /// <summary>Straight at the target.</summary>
    Direct,

    /// <summary>Straight at where the target will be.</summary>
    Leading,

    /// <summary>Fires straight at the target without turning.</summary>
    Invisible,

    /// <summary>For falling shells, the short way.</summary>
    LowArc,

    /// <summary>For falling shells, high over everything.</summary>
    HighArc,

    /// <summary>High, and onto where a moving target will be.</summary>
    Mortar,

    /// <summary>Stays as the row has it.</summary>
    Stationary,

    /// <summary>Rises to 60°.</summary>
    RocketLauncher,

    /// <summary>Rises to 80°.</summary>
    MissileLauncher,

    /// <summary>Straight up.</summary>
    Vertical,
}
