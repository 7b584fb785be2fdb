namespace Ironwake.Buildables.Buildings.Turrets.Stats;

/// <summary>Turret stats that can be exchanged under those who hold them.</summary>
public interface ITurretStatsWrapper : ITurretStats
{
    ITurretStats TurretStats { set; }
}
