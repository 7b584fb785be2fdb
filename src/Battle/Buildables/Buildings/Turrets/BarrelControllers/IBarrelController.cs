using System.Numerics;
using Ironwake.Buildables.Buildings.Turrets.Stats;
using Ironwake.Projectiles.Stats;

namespace Ironwake.Buildables.Buildings.Turrets.BarrelControllers;

/// <summary>One barrel of a weapon, as those see it who aim and fire it.</summary>
public interface IBarrelController
{
    ITurretStats TurretStats { get; }

    ProjectileStats ProjectileStats { get; }

    /// <summary>Where its shots begin. Aiming starts from there.</summary>
    Vector2 ProjectileSpawnerPosition { get; }

    /// <summary>True when straight ahead is to the left.</summary>
    bool IsSourceMirrored { get; }

    ITarget? Target { get; }

    float BarrelAngleInDegrees { get; }

    /// <summary>True for a weapon that fires whenever it is ready, whatever lies ahead.</summary>
    bool CanFireWithoutTarget { get; }

    /// <summary>Fires one shot, or keeps up a beam.</summary>
    void Fire(float angleInDegrees);

    /// <summary>Lets the player see the shot.</summary>
    void ShowShot();
}
