using System.Numerics;
using Ironwake.Buildables.Buildings.Turrets.Aiming;
using Ironwake.Buildables.Buildings.Turrets.AngleCalculators;
using Ironwake.Buildables.Buildings.Turrets.BarrelControllers;
using Ironwake.Utils;

namespace Ironwake.Buildables.Buildings.Turrets.BarrelWrappers;

/// <summary>Aims high enough for shells that fall on their way. For targets that lie still.</summary>
public class GravityAffectedBarrelWrapper : BarrelWrapper
{
    private static readonly Vector2 ScatterMargins = new(0.75f, 0);

    /// <summary>Whether shells take the short way, and not the one high over everything.</summary>
    public bool UseLowerArc { get; init; } = true;

    protected override IAngleCalculator CreateAngleCalculator() =>
        new GravityAffectedAngleCalculator(Barrels[0].ProjectileStats, useLargerAngle: !UseLowerArc);

    protected override IAccuracyAdjuster CreateAccuracyAdjuster(IAngleCalculator angleCalculator, BarrelController barrel) =>
        barrel.TurretStats.Accuracy < Constants.MAX_ACCURACY
            ? new AccuracyAdjuster(ScatterMargins, angleCalculator, barrel)
            : base.CreateAccuracyAdjuster(angleCalculator, barrel);
}
