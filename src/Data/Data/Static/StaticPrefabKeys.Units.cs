/*
 * Holds one key for each aircraft and ship, pairing a UnitCategory with a prefab name. The
 * initializers run from top to bottom and register each key in Table through Add, and AllKeys
 * exposes the result. There is no look-up by enum in this class; code names a unit by its property
 * or goes through the whole list.
 */
using System.Runtime.CompilerServices;
using Ironwake.Buildables.Units;
using Ironwake.Data.Models.PrefabKeys;

namespace Ironwake.Data.Static;

public static partial class StaticPrefabKeys
{
    /// <summary>Every ship and aircraft.</summary>
    public static class Units
    {
        /// <summary>
        /// Must be initialized before the first unit, or Add would meet a null Table.
        /// </summary>
        internal static readonly KeyTable<UnitKey> Table = new();

        public static UnitKey Bomber { get; } = Add(UnitCategory.Aircraft);
        public static UnitKey Fighter { get; } = Add(UnitCategory.Aircraft);
        public static UnitKey Gunship { get; } = Add(UnitCategory.Aircraft);
        public static UnitKey SteamCopter { get; } = Add(UnitCategory.Aircraft);
        public static UnitKey Broadsword { get; } = Add(UnitCategory.Aircraft);
        public static UnitKey StratBomber { get; } = Add(UnitCategory.Aircraft);
        public static UnitKey SpyPlane { get; } = Add(UnitCategory.Aircraft);
        public static UnitKey MissileFighter { get; } = Add(UnitCategory.Aircraft);
        public static UnitKey Kamikazoo { get; } = Add(UnitCategory.Aircraft);
        public static UnitKey Kamikazee { get; } = Add(UnitCategory.Aircraft);
        public static UnitKey TestAircraft { get; } = Add(UnitCategory.Aircraft);
        public static UnitKey LootBumblebee { get; } = Add(UnitCategory.Aircraft);
        public static UnitKey LootChinook { get; } = Add(UnitCategory.Aircraft);
        public static UnitKey LootDragonfly { get; } = Add(UnitCategory.Aircraft);

        /// <summary>
        /// From here on the category is Naval. It comes from the argument alone, not from the
        /// position, so a unit placed in the wrong group still gets the category it passes.
        /// </summary>
        public static UnitKey AttackBoat { get; } = Add(UnitCategory.Naval);
        public static UnitKey AttackRIB { get; } = Add(UnitCategory.Naval);
        public static UnitKey Frigate { get; } = Add(UnitCategory.Naval);
        public static UnitKey Destroyer { get; } = Add(UnitCategory.Naval);
        public static UnitKey SiegeDestroyer { get; } = Add(UnitCategory.Naval);
        public static UnitKey Mannowar { get; } = Add(UnitCategory.Naval);
        public static UnitKey GlassCannoneer { get; } = Add(UnitCategory.Naval);
        public static UnitKey GunBoat { get; } = Add(UnitCategory.Naval);
        public static UnitKey RocketTurtle { get; } = Add(UnitCategory.Naval);
        public static UnitKey FlakTurtle { get; } = Add(UnitCategory.Naval);
        public static UnitKey TeslaTurtle { get; } = Add(UnitCategory.Naval);
        public static UnitKey TreasureShip { get; } = Add(UnitCategory.Naval);

        public static IReadOnlyList<UnitKey> AllKeys => Table.All;

        /// <summary>
        /// The compiler supplies the calling property's name, which becomes both table name and
        /// prefab name: Bomber gives an Aircraft key for the prefab "Bomber". No other prefab name
        /// can be passed, so a property can be renamed only together with its prefab.
        /// </summary>
        private static UnitKey Add(UnitCategory category, [CallerMemberName] string name = "") =>
            Table.Add(name, new UnitKey(category, name));
    }
}
