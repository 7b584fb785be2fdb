using Ironwake.Buildables.Buildings.Turrets.Aiming;
using Ironwake.Engine;
using Ironwake.Utils.Threading;

namespace Ironwake.Buildables.Buildings.Turrets.BarrelControllers;

/// <summary>Decides in each step whether a barrel fires.</summary>
public sealed class BarrelFiringHelper(
    IBarrelController barrelController,
    IAccuracyAdjuster accuracyAdjuster,
    FireIntervalManager fireIntervalManager,
    IBarrelFirer barrelFirer)
{
    /// <summary>A shot that would stray further waits for a better one.</summary>
    private const float MaxStrayInDegrees = 15;

    /// <summary>How far off target a burst goes on, so that it can be walked onto a moving or a new target.</summary>
    private const float WalkingFireRangeInDegrees = 20;

    /// <summary>Returns whether the barrel fires. Otherwise a beam has to stop.</summary>
    public bool TryFire(BarrelAdjustmentResult? adjustment)
    {
        if (!fireIntervalManager.ShouldFire)
            return false;

        if (barrelController.CanFireWithoutTarget)
        {
            Fire(0);
            return true;
        }

        return barrelController.TurretStats.IsInBurst ? TryGoOnWithBurst(adjustment) : TryFireFirstShot(adjustment);
    }

    private bool TryFireFirstShot(BarrelAdjustmentResult? adjustment)
    {
        if (adjustment is not { IsOnTarget: true } aim)
            return false;

        float angle = FindFireAngle(aim.DesiredAngleInDegrees, aim);
        if (MathF.Abs(Rotation.ShortestTurn(angle, aim.DesiredAngleInDegrees)) > MaxStrayInDegrees)
            return false;

        Fire(angle);
        return true;
    }

    private bool TryGoOnWithBurst(BarrelAdjustmentResult? adjustment)
    {
        if (adjustment is { } aim)
        {
            // Some barrels are on target without having to turn there.
            float barrelAngle = aim.IsOnTarget ? aim.DesiredAngleInDegrees : barrelController.BarrelAngleInDegrees;
            if (MathF.Abs(Rotation.ShortestTurn(barrelAngle, aim.DesiredAngleInDegrees)) <= WalkingFireRangeInDegrees)
            {
                Fire(FindFireAngle(barrelAngle, aim));
                return true;
            }
        }

        barrelController.TurretStats.BreakOffBurst();
        fireIntervalManager.OnFired();
        return false;
    }

    private float FindFireAngle(float idealAngle, BarrelAdjustmentResult aim) => accuracyAdjuster.FindAngleInDegrees(
        idealAngle,
        barrelController.ProjectileSpawnerPosition,
        aim.PredictedTargetPosition,
        barrelController.IsSourceMirrored);

    private void Fire(float angle)
    {
        barrelFirer.Fire(angle);
        fireIntervalManager.OnFired();
    }
}

/// <summary>Lets a shot leave that has been decided on.</summary>
public interface IBarrelFirer
{
    void Fire(float fireAngleInDegrees);
}

/// <summary>Fires at once.</summary>
public sealed class BarrelFirer(IBarrelController barrelController) : IBarrelFirer
{
    public void Fire(float fireAngleInDegrees)
    {
        barrelController.Fire(fireAngleInDegrees);
        barrelController.ShowShot();
    }
}

/// <summary>Fires after a while, if the target is still the same.</summary>
public sealed class DeferredBarrelFirer(
    IBarrelFirer coreFirer, ConstantDeferrer deferrer, IBarrelController barrelController) : IBarrelFirer
{
    public void Fire(float fireAngleInDegrees)
    {
        ITarget? target = barrelController.Target;
        deferrer.Defer(() =>
        {
            if (target.IsAlive() && barrelController.Target == target)
                coreFirer.Fire(fireAngleInDegrees);
        });
    }
}
