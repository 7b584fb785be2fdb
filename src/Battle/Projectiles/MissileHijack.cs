using Ironwake.Buildables;
using Ironwake.Cruisers;
using Ironwake.Targets.TargetFinders;

namespace Ironwake.Projectiles;

/// <summary>The rules for turning missiles against those who fired them.</summary>
public static class MissileHijack
{
    // A hijacked rocket climbs a little at least, or it would turn on the spot.
    private const float LeastClimbInM = 0.5f;

    private static readonly TargetType[] ParentCruiserHitTypes = [TargetType.Cruiser, TargetType.Buildings];

    /// <param name="target">What the hacker aims at.</param>
    public static bool TryHijack(ITarget? target, ITarget? hacker) =>
        hacker is not null
        && target is RocketTarget { ParentProjectile: GuidedProjectile projectile }
        && projectile.TryHijackToParentCruiser(hacker);

    /// <summary>The cruiser that the shooter is or belongs to.</summary>
    public static ICruiser? ResolveParentCruiser(ITarget? parent) => parent switch
    {
        ICruiser cruiser => cruiser,
        IBuildable buildable => buildable.ParentCruiser,
        _ => null,
    };

    public static ITargetFilter CreateReturnFireFilter(ITarget parentCruiser) =>
        new FactionAndTargetTypeFilter(parentCruiser.Faction, ParentCruiserHitTypes);

    /// <summary>The height in the world at which a rocket flies back.</summary>
    public static float CruisingAltitudeAbove(float configuredAltitudeInM, float currentAltitudeInM) =>
        MathF.Max(configuredAltitudeInM, currentAltitudeInM + LeastClimbInM);
}
