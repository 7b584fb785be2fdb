/*
 * Holds one key for each projectile, together with the type of controller that drives it. Table
 * and ControllerTypes are parallel lists: Add appends to both, so the same position in each
 * belongs to the same projectile. GetKey and GetProjectileControllerType use the value of a
 * ProjectileType as that position, which ties the order of the properties to the order of the
 * enum.
 */
using System.Runtime.CompilerServices;
using Ironwake.Data.Models.PrefabKeys;

namespace Ironwake.Data.Static;

public static partial class StaticPrefabKeys
{
    /// <summary>Every projectile.</summary>
    public static class Projectiles
    {
        /// <summary>
        /// Both collections come before the properties because the initializers below already add
        /// to them.
        /// </summary>
        internal static readonly KeyTable<ProjectileKey> Table = new();

        /// <summary>
        /// Carries no keys of its own; a type is matched to its projectile by position alone.
        /// </summary>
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
        /// <summary>
        /// The fifteenth call to Add, so its controller type sits at index 14, and a ProjectileType
        /// with the value 14 gives NukeController.
        /// </summary>
        public static ProjectileKey Nuke { get; } = Add(ProjectileControllerType.NukeController);
        public static ProjectileKey MissileSmall { get; } = Add(ProjectileControllerType.MissileController);
        public static ProjectileKey MissileMedium { get; } = Add(ProjectileControllerType.MissileController);
        public static ProjectileKey MissileMF { get; } = Add(ProjectileControllerType.MissileController);
        /// <summary>
        /// Grouped with the missiles because it has their controller type, although its name
        /// suggests a shell.
        /// </summary>
        public static ProjectileKey RailSlug { get; } = Add(ProjectileControllerType.MissileController);
        public static ProjectileKey MissileLarge { get; } = Add(ProjectileControllerType.MissileController);
        public static ProjectileKey MissileSmart { get; } = Add(ProjectileControllerType.SmartMissileController);

        /// <summary>In the order of <see cref="ProjectileType"/>.</summary>
        public static IReadOnlyList<ProjectileKey> AllKeys => Table.All;

        public static ProjectileKey GetKey(ProjectileType projectileType) =>
            Table.At(projectileType, nameof(projectileType));

        /// <summary>
        /// The key is thrown away; the call puts the value through the same look-up as GetKey
        /// before it is used as a bare list index.
        /// </summary>
        public static ProjectileControllerType GetProjectileControllerType(ProjectileType projectileType)
        {
            GetKey(projectileType);
            return ControllerTypes[(int)projectileType];
        }

        /// <summary>
        /// Each call must add exactly one entry to both lists. Adding to only one would give every
        /// later projectile the controller type of a neighbour.
        /// </summary>
        private static ProjectileKey Add(ProjectileControllerType controllerType, [CallerMemberName] string name = "")
        {
            ControllerTypes.Add(controllerType);
            return Table.Add(name, new ProjectileKey(name));
        }
    }
}
