using Ironwake.Effects.ParticleSystems;
using Ironwake.Engine;
using Ironwake.Projectiles.Spawners.Beams;
using Ironwake.Utils;
using Ironwake.Utils.PlatformAbstractions.Time;

namespace Ironwake.Effects.Laser;

/// <summary>Cools a laser turret through a flap, with smoke.</summary>
public sealed class LaserCooldownEffectInitialiser : SceneComponent, ILaserCooldownEffectInitialiser
{
    public required LaserFlapController Flap { get; init; }

    public required ParticleSystemGroupInitialiser SmokeDischarge { get; init; }

    /// <summary>The flap opens at most once in so many seconds.</summary>
    public float LaserStoppedDebounceTimeInS { get; init; } = 0.5f;

    public IManagedDisposable CreateLaserCooldownEffect(ILaserEmitter laserEmitter) => new LaserCooldownEffect(
        laserEmitter.IsLaserFiring,
        Flap,
        SmokeDischarge.CreateParticleSystemGroup(),
        new Debouncer(TimeIW.Instance.TimeSinceGameStartProvider, LaserStoppedDebounceTimeInS));
}
