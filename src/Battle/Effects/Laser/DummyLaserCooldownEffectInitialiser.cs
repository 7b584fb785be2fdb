/*
 * Gives a turret without cooling a placeholder to dispose of, so its owner needs no special case;
 * the emitter is ignored.
 */
using Ironwake.Engine;
using Ironwake.Projectiles.Spawners.Beams;
using Ironwake.Utils;

namespace Ironwake.Effects.Laser;

/// <summary>For laser turrets that need no cooling.</summary>
public sealed class DummyLaserCooldownEffectInitialiser : SceneComponent, ILaserCooldownEffectInitialiser
{
    public IManagedDisposable CreateLaserCooldownEffect(ILaserEmitter laserEmitter) => new DummyManagedDisposable();
}
