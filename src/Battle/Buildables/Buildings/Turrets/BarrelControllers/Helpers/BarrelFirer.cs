namespace Ironwake.Buildables.Buildings.Turrets.BarrelControllers.Helpers;

/// <summary>Fires at once.</summary>
public sealed class BarrelFirer(IBarrelController barrelController) : IBarrelFirer
{
    public void Fire(float fireAngleInDegrees)
    {
        barrelController.Fire(fireAngleInDegrees);
        barrelController.ShowShot();
    }
}
