namespace Ironwake.Projectiles;

/// <summary>What a projectile is launched with.</summary>
public class ProjectileActivationArgs;
