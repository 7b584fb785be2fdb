using Ironwake.Projectiles;

namespace Ironwake.PvP.Replication;

/// <summary>What the host's projectile has met, and where.</summary>
/// <param name="Fate">None if it flies on.</param>
public readonly record struct Impact(ProjectileFate? Fate, NetPoint Place)
{
    public static Impact Of(ProjectileControllerBase projectile) => new(
        projectile.IsActiveAndAlive ? null : projectile.Fate, NetPoint.Of(projectile.Transform.Position2D));

    public void ShowOn(ProjectileControllerBase projectile)
    {
        if (!projectile.IsActiveAndAlive)
            return;

        if (Fate != ProjectileFate.Removed)
            projectile.Transform.Position2D = Place.Value;
        switch (Fate)
        {
            case null:
                projectile.ShowPiercing();
                break;
            case ProjectileFate.Exploded:
                projectile.DestroyProjectile();
                break;
            case ProjectileFate.Intercepted:
                projectile.DestroyByIntercept();
                break;
            case ProjectileFate.Removed:
                projectile.RemoveFromScene();
                break;
            default:
                throw new InvalidOperationException($"There is no fate {Fate}.");
        }
    }
}
