using Ironwake.Utils.Threading;

namespace Ironwake.Buildables.Buildings.Turrets.BarrelControllers.Helpers;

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
