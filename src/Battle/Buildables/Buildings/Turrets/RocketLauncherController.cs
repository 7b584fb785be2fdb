namespace Ironwake.Buildables.Buildings.Turrets;

/// <summary>A turret that launches rockets, which the opponent watches out for.</summary>
public sealed class RocketLauncherController(BuildingSettings settings) : TurretController(settings);
