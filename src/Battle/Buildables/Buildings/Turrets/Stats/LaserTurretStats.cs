namespace Ironwake.Buildables.Buildings.Turrets.Stats;

/// <summary>The numbers of a laser barrel.</summary>
public sealed class LaserTurretStats(LaserTurretSettings template) : TurretStats(template)
{
    public float DamagePerS => LaserSettings.DamagePerS;

    public float LaserDurationInS => LaserSettings.LaserDurationInS;

    private LaserTurretSettings LaserSettings => (LaserTurretSettings)Settings;
}
