using System.Numerics;
using Ironwake.Engine;
using Ironwake.Projectiles.Stats;
using Ironwake.Utils;

namespace Ironwake.Buildables.Buildings.Turrets.AngleCalculators;

/// <summary>
/// Finds the elevation at which a falling shot still reaches a target ahead. Of the two that there are, the smaller
/// is the quicker way and the larger one leads over obstacles.
/// </summary>
public sealed class GravityAffectedAngleCalculator(IProjectileFlightStats projectileFlightStats, bool useLargerAngle)
    : IAngleCalculator
{
    public float? FindDesiredAngle(Vector2 sourcePosition, Vector2 targetPosition, bool isSourceMirrored)
    {
        if (!Helper.IsFacingTarget(targetPosition, sourcePosition, isSourceMirrored))
            return null;

        Ballistics shot = new(projectileFlightStats, targetPosition - sourcePosition);
        if (!shot.IsInReach)
            return null;

        return Rotation.Normalise(useLargerAngle ? shot.HighAngleInDegrees : shot.LowAngleInDegrees);
    }
}
