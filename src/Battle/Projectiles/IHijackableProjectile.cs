using Ironwake.Buildables;

namespace Ironwake.Projectiles;

/// <summary>A projectile that a hacker can send back to where it came from.</summary>
public interface IHijackableProjectile
{
    /// <summary>Turns the projectile against the cruiser that fired it.</summary>
    /// <returns>False when it is the hacker's own side's, is on its way back already, or has nowhere to return to.</returns>
    bool TryHijackToParentCruiser(ITarget hacker);
}
