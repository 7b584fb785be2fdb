using System.Runtime.CompilerServices;
using Ironwake.Data.Models.PrefabKeys;

namespace Ironwake.Data.Static;

public static partial class StaticPrefabKeys
{
    /// <summary>Every projectile.</summary>
    public static class Projectiles
    {
        internal static readonly KeyTable<ProjectileKey> Table = new();

        private static readonly List<ProjectileControllerType> ControllerTypes = [];

        public static ProjectileKey Bullet { get; } = Add(ProjectileControllerType.ProjectileController);
        public static ProjectileKey HighCalibreBullet { get; } = Add(ProjectileControllerType.ProjectileController);
        public static ProjectileKey TinyBullet { get; } = Add(ProjectileControllerType.ProjectileController);
        public static ProjectileKey FlakBullet { get; } = Add(ProjectileControllerType.ProjectileController);
        public static ProjectileKey ShellLarge { get; } = Add(ProjectileControllerType.ProjectileController);
        public static ProjectileKey NovaShell { get; } = Add(ProjectileControllerType.ProjectileController);
        public static ProjectileKey FiveShellCluster { get; } = Add(ProjectileControllerType.ProjectileController);
        public static ProjectileKey RocketShell { get; } = Add(ProjectileControllerType.ProjectileController);
        public static ProjectileKey ShellSmall { get; } = Add(ProjectileControllerType.ProjectileController);
        public static ProjectileKey Bomb { get; } = Add(ProjectileControllerType.BombController);
        public static ProjectileKey StratBomb { get; } = Add(ProjectileControllerType.BombController);
        public static ProjectileKey Rocket { get; } = Add(ProjectileControllerType.RocketController);
        public static ProjectileKey RocketSmall { get; } = Add(ProjectileControllerType.RocketController);
        public static ProjectileKey MissileFirecracker { get; } = Add(ProjectileControllerType.RocketController);
        public static ProjectileKey Nuke { get; } = Add(ProjectileControllerType.NukeController);
        public static ProjectileKey MissileSmall { get; } = Add(ProjectileControllerType.MissileController);
        public static ProjectileKey MissileMedium { get; } = Add(ProjectileControllerType.MissileController);
        public static ProjectileKey MissileMF { get; } = Add(ProjectileControllerType.MissileController);
        public static ProjectileKey RailSlug { get; } = Add(ProjectileControllerType.MissileController);
        public static ProjectileKey MissileLarge { get; } = Add(ProjectileControllerType.MissileController);
        public static ProjectileKey MissileSmart { get; } = Add(ProjectileControllerType.SmartMissileController);

        /// <summary>In the order of <see cref="ProjectileType"/>.</summary>
        public static IReadOnlyList<ProjectileKey> AllKeys => Table.All;

        public static ProjectileKey GetKey(ProjectileType projectileType) =>
            Table.At(projectileType, nameof(projectileType));

        public static ProjectileControllerType GetProjectileControllerType(ProjectileType projectileType)
        {
            GetKey(projectileType);
            return ControllerTypes[(int)projectileType];
        }

        private static ProjectileKey Add(ProjectileControllerType controllerType, [CallerMemberName] string name = "")
        {
            ControllerTypes.Add(controllerType);
            return Table.Add(name, new ProjectileKey(name));
        }
    }

    /// <summary>Every explosion.</summary>
    public static class Explosions
    {
        internal static readonly KeyTable<ExplosionKey> Table = new();

        public static ExplosionKey BulletImpact { get; } = Add();
        public static ExplosionKey HighCalibreBulletImpact { get; } = Add();
        public static ExplosionKey TinyBulletImpact { get; } = Add();
        public static ExplosionKey RailSlugImpact { get; } = Add();
        public static ExplosionKey NovaShellImpact { get; } = Add();
        public static ExplosionKey RocketShellImpact { get; } = Add();
        public static ExplosionKey BombExplosion { get; } = Add("ExplosionBomb");
        public static ExplosionKey FlakExplosion { get; } = Add("ExplosionSAM");
        public static ExplosionKey Explosion75 { get; } = Add("Explosion0.75");
        public static ExplosionKey Explosion100 { get; } = Add("Explosion1.0");
        public static ExplosionKey ExplosionFirecracker { get; } = Add();
        public static ExplosionKey Explosion150 { get; } = Add("Explosion1.5");
        public static ExplosionKey Explosion500 { get; } = Add("Explosion5.0");
        public static ExplosionKey ExplosionMF { get; } = Add();
        public static ExplosionKey ExplosionFiveShellCluster { get; } = Add();
        public static ExplosionKey ExplosionMissileDeath { get; } = Add();
        public static ExplosionKey ExplosionBlastSuper { get; } = Add();

        /// <summary>In the order of <see cref="ExplosionType"/>.</summary>
        public static IReadOnlyList<ExplosionKey> AllKeys => Table.All;

        public static ExplosionKey GetKey(ExplosionType explosionType) =>
            Table.At(explosionType, nameof(explosionType));

        private static ExplosionKey Add(string? prefabName = null, [CallerMemberName] string name = "") =>
            Table.Add(name, new ExplosionKey(prefabName ?? name));
    }

    /// <summary>Every end of a ship.</summary>
    public static class ShipDeaths
    {
        internal static readonly KeyTable<ShipDeathKey> Table = new();

        public static ShipDeathKey AttackBoat { get; } = Add("ShipDeathAttackBoat");
        public static ShipDeathKey AttackRIB { get; } = Add("ShipDeathAttackRIB");
        public static ShipDeathKey Frigate { get; } = Add("ShipDeathFrigate");
        public static ShipDeathKey Destroyer { get; } = Add("ShipDeathDestroyer");
        public static ShipDeathKey SiegeDestroyer { get; } = Add("ShipDeathSiegeDestroyer");
        public static ShipDeathKey Archon { get; } = Add("ShipDeathMannOWar");
        public static ShipDeathKey GlassCannoneer { get; } = Add("ShipDeathGlassCannoneer");
        public static ShipDeathKey GunBoat { get; } = Add("ShipDeathGunBoat");
        public static ShipDeathKey Turtle { get; } = Add("ShipDeathTurtle");

        /// <summary>In the order of <see cref="ShipDeathType"/>.</summary>
        public static IReadOnlyList<ShipDeathKey> AllKeys => Table.All;

        public static ShipDeathKey GetKey(ShipDeathType deathType) => Table.At(deathType, nameof(deathType));

        private static ShipDeathKey Add(string? prefabName = null, [CallerMemberName] string name = "") =>
            Table.Add(name, new ShipDeathKey(prefabName ?? name));
    }
}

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
