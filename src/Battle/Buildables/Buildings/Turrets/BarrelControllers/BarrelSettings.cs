using Ironwake.Buildables.Boost;
using Ironwake.Buildables.Buildings.Turrets.Stats;
using Ironwake.Data.Static;
using Ironwake.Projectiles.Stats;

namespace Ironwake.Buildables.Buildings.Turrets.BarrelControllers;

/// <summary>What a designer sets for one barrel.</summary>
public record BarrelSettings
{
    public required TurretSettings Turret { get; init; }

    /// <summary>Beams need them too: without a speed nothing counts as in reach.</summary>
    public required ProjectileStats Projectile { get; init; }

    public SoundKeys.FiringSound FiringSound { get; init; }

    /// <summary>The boosts of the whole cruiser that make the barrel fire faster. Others have no effect on it.</summary>
    public IReadOnlyList<BoostType> BoostTypes { get; init; } = [];

    /// <summary>The game time from the decision to fire until the shot leaves.</summary>
    public float DelayInS { get; init; }

    /// <summary>Whether the barrel moves when it fires.</summary>
    public bool HasFiringAnimation { get; init; } = true;
}
