namespace Ironwake.Buildables.Buildings.Turrets.BarrelControllers.Helpers;

/// <summary>Lets a shot leave that has been decided on.</summary>
public interface IBarrelFirer
{
    void Fire(float fireAngleInDegrees);
}
