namespace Ironwake.Buildables.Variants;

/// <summary>What a weapon fires, as far as perks tell it apart.</summary>
public enum ShotKind
{
    Other,

    /// <summary>Bullets too.</summary>
    Shell,

    /// <summary>Rockets too.</summary>
    Missile,
}
