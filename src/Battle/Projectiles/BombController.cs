namespace Ironwake.Projectiles;

/// <summary>A bomb, which falls from where it was dropped.</summary>
public sealed class BombController : ProjectileWithTrail
{
    protected override float TrailLifetimeInS => 3;
}
