namespace Ironwake.Content.Recipes.Weapons;

/// <summary>What a weapon's shot is.</summary>
public enum WeaponKind
{
    /// <summary>Shells and bullets, one from every muzzle at once.</summary>
    Shell,

    /// <summary>Homes on the target; the muzzles take turns.</summary>
    Missile,

    /// <summary>A missile that passes by everything but its own target.</summary>
    SamMissile,

    /// <summary>Chooses its target in flight.</summary>
    SmartMissile,

    /// <summary>Rockets and firecrackers, which fly a planned route.</summary>
    Rocket,

    Laser,
    Ion,
    Lightning,

    /// <summary>Turns rockets against those who fired them.</summary>
    RocketHacker,
}
