namespace Ironwake.Data.Static;

/// <summary>Every kind of explosion, numbered like its key in the explosions' table.</summary>
public enum ExplosionType
{
    BulletImpact = 0,
    HighCalibreBulletImpact = 1,
    TinyBulletImpact = 2,
    RailSlugImpact = 3,
    NovaShellImpact = 4,
    RocketShellImpact = 5,
    BombExplosion = 6,
    FlakExplosion = 7,
    Explosion75 = 8,
    Explosion100 = 9,
    ExplosionFirecracker = 10,
    Explosion150 = 11,
    Explosion500 = 12,
    ExplosionMF = 13,
    ExplosionFiveShellCluster = 14,
    ExplosionMissileDeath = 15,
    ExplosionBlastSuper = 16,
}
