/*
 * Holds one key for each way a ship is destroyed and finds it from a ShipDeathType. The
 * initializers fill Table in the order written, and GetKey looks up by the enum's value, so a new
 * property belongs at the place that its enum member has.
 */
using System.Runtime.CompilerServices;
using Ironwake.Data.Models.PrefabKeys;

namespace Ironwake.Data.Static;

public static partial class StaticPrefabKeys
{
    /// <summary>Every end of a ship.</summary>
    public static class ShipDeaths
    {
        /// <summary>
        /// Comes first because the initializers of the properties add to it.
        /// </summary>
        internal static readonly KeyTable<ShipDeathKey> Table = new();

        public static ShipDeathKey AttackBoat { get; } = Add("ShipDeathAttackBoat");
        public static ShipDeathKey AttackRIB { get; } = Add("ShipDeathAttackRIB");
        public static ShipDeathKey Frigate { get; } = Add("ShipDeathFrigate");
        public static ShipDeathKey Destroyer { get; } = Add("ShipDeathDestroyer");
        public static ShipDeathKey SiegeDestroyer { get; } = Add("ShipDeathSiegeDestroyer");
        /// <summary>
        /// The prefab name does not follow from the property's name here, unlike its neighbours,
        /// which only put ShipDeath in front.
        /// </summary>
        public static ShipDeathKey Archon { get; } = Add("ShipDeathMannOWar");
        public static ShipDeathKey GlassCannoneer { get; } = Add("ShipDeathGlassCannoneer");
        public static ShipDeathKey GunBoat { get; } = Add("ShipDeathGunBoat");
        public static ShipDeathKey Turtle { get; } = Add("ShipDeathTurtle");

        /// <summary>In the order of <see cref="ShipDeathType"/>.</summary>
        public static IReadOnlyList<ShipDeathKey> AllKeys => Table.All;

        public static ShipDeathKey GetKey(ShipDeathType deathType) => Table.At(deathType, nameof(deathType));

        /// <summary>
        /// The table entry takes the property's name, such as Frigate, while the key takes the
        /// prefab name, such as ShipDeathFrigate.
        /// </summary>
        private static ShipDeathKey Add(string? prefabName = null, [CallerMemberName] string name = "") =>
            Table.Add(name, new ShipDeathKey(prefabName ?? name));
    }
}
