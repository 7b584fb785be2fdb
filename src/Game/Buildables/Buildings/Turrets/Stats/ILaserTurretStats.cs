namespace Ironwake.Buildables.Buildings.Turrets.Stats;

/// <summary>What a laser needs to know.</summary>
public interface ILaserTurretStats : ITurretStats
{
    float DamagePerS { get; }

    float LaserDurationInS { get; }
}
