using Ironwake.Projectiles.Spawners.Beams;
using Ironwake.Utils;

namespace Ironwake.Effects.Laser;

/// <summary>Lets a laser turret show that it cools down.</summary>
public interface ILaserCooldownEffectInitialiser
{
    /// <returns>The effect, which its owner disposes of.</returns>
    IManagedDisposable CreateLaserCooldownEffect(ILaserEmitter laserEmitter);
}
