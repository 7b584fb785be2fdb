namespace Ironwake.Data.Static;

/// <summary>How a projectile flies; one value for each group of projectile keys.</summary>
public enum ProjectileControllerType
{
    ProjectileController = 0,
    BombController = 1,
    RocketController = 2,
    MissileController = 3,
    NukeController = 4,
    SmartMissileController = 5,
}
