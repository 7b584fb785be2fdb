using Ironwake.Projectiles;

namespace Ironwake.Buildables.Variants;

/// <summary>What a side has earned on top of its variants. A building or unit asks once, as its life begins.</summary>
public interface IPerks
{
    float RepairSpeedMultiplier { get; }

    float ShieldCapacityMultiplier { get; }

    float GetHealthMultiplier(IBuildable buildable);

    StatVariant GetWeaponChanges(IBuildable owner, ShotKind shot, ProjectileStats projectile);
}

/// <summary>What a weapon fires, as far as perks tell it apart.</summary>
public enum ShotKind
{
    Other,

    /// <summary>Bullets too.</summary>
    Shell,

    /// <summary>Rockets too.</summary>
    Missile,
}
