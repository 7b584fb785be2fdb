namespace Ironwake.Data.Static;

/// <summary>Every kind of projectile, numbered like its key in the projectiles' table.</summary>
public enum ProjectileType
{
    Bullet = 0,
    HighCalibreBullet = 1,
    TinyBullet = 2,
    FlakBullet = 3,
    ShellLarge = 4,
    NovaShell = 5,
    FiveShellCluster = 6,
    RocketShell = 7,
    ShellSmall = 8,
    Bomb = 9,
    StratBomb = 10,
    Rocket = 11,
    RocketSmall = 12,
    MissileFirecracker = 13,
    Nuke = 14,
    MissileSmall = 15,
    MissileMedium = 16,
    MissileMF = 17,
    RailSlug = 18,
    MissileLarge = 19,
    MissileSmart = 20,
}
