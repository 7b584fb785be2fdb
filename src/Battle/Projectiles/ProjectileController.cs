using Ironwake.Buildables;

namespace Ironwake.Projectiles;

/// <summary>A shell or bullet. Nothing but gravity changes its flight.</summary>
public sealed class ProjectileController : ProjectileControllerBase
{
    /// <summary>What the gun that fired it shoots at.</summary>
    public IReadOnlyList<TargetType> AttackCapabilities { get; set; } = [];
}
