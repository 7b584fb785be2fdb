namespace Ironwake.Projectiles;

/// <summary>A shell or bullet. Nothing but gravity changes its flight.</summary>
public sealed class ProjectileController : ProjectileControllerBase;
