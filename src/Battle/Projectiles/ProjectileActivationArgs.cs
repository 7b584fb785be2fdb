using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Engine.Sound;
using Ironwake.Projectiles.Stats;
using Ironwake.Targets;
using Ironwake.Targets.TargetFinders;

namespace Ironwake.Projectiles;

/// <summary>What a projectile is launched with.</summary>
/// <param name="Position">Where it starts.</param>
/// <param name="TargetFilter">What it may damage; without one it flies through everything.</param>
/// <param name="Parent">The shooter, which answers for the damage.</param>
/// <param name="ImpactSound">Played where it explodes, if the explosion's own sound isn't enough.</param>
/// <param name="Target">What homing projectiles fly at.</param>
/// <param name="TargetFactories">Only for smart missiles.</param>
/// <param name="EnemyCruiser">Only for smart missiles.</param>
public readonly record struct ProjectileActivationArgs(
    Vector3 Position,
    ProjectileStats ProjectileStats,
    Vector2 InitialVelocityInMPerS,
    ITargetFilter? TargetFilter,
    ITarget? Parent,
    SoundClip? ImpactSound = null,
    ITarget? Target = null,
    ICruiserTargetFactoriesProvider? TargetFactories = null,
    ITarget? EnemyCruiser = null)
{
    /// <summary>Matches no type of target, so the physics needn't even look.</summary>
    public static readonly ITargetFilter Harmless = new FactionAndTargetTypeFilter(Faction.Blues, []);
}
