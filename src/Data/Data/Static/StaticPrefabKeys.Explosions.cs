/*
 * Holds one key for each explosion and finds a key from an ExplosionType. The property
 * initializers fill Table from top to bottom through Add, and GetKey then picks by the enum's
 * value, so the order of the properties is part of the contract with ExplosionType.
 */
using System.Runtime.CompilerServices;
using Ironwake.Data.Models.PrefabKeys;

namespace Ironwake.Data.Static;

public static partial class StaticPrefabKeys
{
    /// <summary>Every explosion.</summary>
    public static class Explosions
    {
        /// <summary>
        /// Has to be initialized before the properties below, whose initializers add to it.
        /// </summary>
        internal static readonly KeyTable<ExplosionKey> Table = new();

        public static ExplosionKey BulletImpact { get; } = Add();
        public static ExplosionKey HighCalibreBulletImpact { get; } = Add();
        public static ExplosionKey TinyBulletImpact { get; } = Add();
        public static ExplosionKey RailSlugImpact { get; } = Add();
        public static ExplosionKey NovaShellImpact { get; } = Add();
        public static ExplosionKey RocketShellImpact { get; } = Add();
        /// <summary>
        /// Stored in the table as BombExplosion, but the key holds the prefab name ExplosionBomb.
        /// </summary>
        public static ExplosionKey BombExplosion { get; } = Add("ExplosionBomb");
        public static ExplosionKey FlakExplosion { get; } = Add("ExplosionSAM");
        /// <summary>
        /// A prefab name with a dot cannot be a C# identifier, so the sized explosions pass theirs
        /// as text.
        /// </summary>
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

        /// <summary>
        /// Passes the parameter's name along so that Table can name the argument in an error.
        /// </summary>
        public static ExplosionKey GetKey(ExplosionType explosionType) =>
            Table.At(explosionType, nameof(explosionType));

        /// <summary>
        /// Inserting or moving a call shifts the place of each later key, so ExplosionType must
        /// change with it.
        /// </summary>
        private static ExplosionKey Add(string? prefabName = null, [CallerMemberName] string name = "") =>
            Table.Add(name, new ExplosionKey(prefabName ?? name));
    }
}
