using Ironwake.Utils.Properties;

namespace Ironwake.Projectiles.Spawners.Beams;

/// <summary>A beam that lasts until it is stopped.</summary>
public interface ILaserEmitter : IBeamEmitter
{
    IBroadcastingProperty<bool> IsLaserFiring { get; }

    void StopLaser();
}
