/*
 * Holds one key for each building, pairing a BuildingCategory with the prefab name that the
 * building is made from. Each property initializer calls Add, which builds the key, puts it in
 * Table under the property's own name and hands it back to be stored in the property. The static
 * initializers run once, from top to bottom, before the first use of a static field, so Table is
 * complete by the time outside code reads AllKeys. The properties are get-only, and after start-up
 * nothing in this class adds further keys.
 */
using System.Runtime.CompilerServices;
using Ironwake.Buildables.Buildings;
using Ironwake.Data.Models.PrefabKeys;

namespace Ironwake.Data.Static;

public static partial class StaticPrefabKeys
{
    /// <summary>Every building.</summary>
    public static class Buildings
    {
        /// <summary>
        /// Must stay above the properties: static initializers run in the order they are written,
        /// and an Add that ran before this line would find Table still null and fail the set-up of
        /// the whole class.
        /// </summary>
        internal static readonly KeyTable<BuildingKey> Table = new();

        public static BuildingKey AirFactory { get; } = Add(BuildingCategory.Factory);
        public static BuildingKey NavalFactory { get; } = Add(BuildingCategory.Factory);
        /// <summary>
        /// The prefab has another name than the property, so it is passed by hand. The table entry
        /// is called DroneStation while the key carries the prefab name EngineeringBay; the three
        /// sized stations below work the same way, such as DroneStation4 with EngineeringBay4.
        /// </summary>
        public static BuildingKey DroneStation { get; } = Add(BuildingCategory.Factory, "EngineeringBay");
        public static BuildingKey DroneStation4 { get; } = Add(BuildingCategory.Factory, "EngineeringBay4");
        public static BuildingKey DroneStation6 { get; } = Add(BuildingCategory.Factory, "EngineeringBay6");
        public static BuildingKey DroneStation8 { get; } = Add(BuildingCategory.Factory, "EngineeringBay8");
        public static BuildingKey DroneFactory { get; } = Add(BuildingCategory.Factory);
        public static BuildingKey CreditGenerator1 { get; } = Add(BuildingCategory.Factory);
        public static BuildingKey CreditGenerator2 { get; } = Add(BuildingCategory.Factory);

        public static BuildingKey ShieldGenerator { get; } = Add(BuildingCategory.Tactical);
        public static BuildingKey StealthGenerator { get; } = Add(BuildingCategory.Tactical);
        public static BuildingKey SpySatelliteLauncher { get; } = Add(BuildingCategory.Tactical);
        public static BuildingKey LocalBooster { get; } = Add(BuildingCategory.Tactical);
        public static BuildingKey ControlTower { get; } = Add(BuildingCategory.Tactical);
        public static BuildingKey GrapheneBarrier { get; } = Add(BuildingCategory.Tactical);
        public static BuildingKey RocketHacker { get; } = Add(BuildingCategory.Tactical);
        public static BuildingKey GlobalBooster { get; } = Add(BuildingCategory.Tactical);

        public static BuildingKey ShipTurret { get; } = Add(BuildingCategory.Defence);
        public static BuildingKey AirTurret { get; } = Add(BuildingCategory.Defence);
        public static BuildingKey Mortar { get; } = Add(BuildingCategory.Defence);
        public static BuildingKey SamSite { get; } = Add(BuildingCategory.Defence);
        public static BuildingKey TeslaCoil { get; } = Add(BuildingCategory.Defence);
        public static BuildingKey Coastguard { get; } = Add(BuildingCategory.Defence);
        public static BuildingKey FlakTurret { get; } = Add(BuildingCategory.Defence);
        public static BuildingKey CIWS { get; } = Add(BuildingCategory.Defence);
        public static BuildingKey TeslaField { get; } = Add(BuildingCategory.Defence);

        public static BuildingKey Artillery { get; } = Add(BuildingCategory.Offence);
        public static BuildingKey LasCannon { get; } = Add(BuildingCategory.Offence);
        public static BuildingKey RocketLauncher { get; } = Add(BuildingCategory.Offence);
        public static BuildingKey MLRS { get; } = Add(BuildingCategory.Offence);
        public static BuildingKey GatlingMortar { get; } = Add(BuildingCategory.Offence);
        public static BuildingKey IonCannon { get; } = Add(BuildingCategory.Offence);
        public static BuildingKey MissilePod { get; } = Add(BuildingCategory.Offence);
        public static BuildingKey Cannon { get; } = Add(BuildingCategory.Offence);
        public static BuildingKey BlastVLS { get; } = Add(BuildingCategory.Offence);
        public static BuildingKey FirecrackerVLS { get; } = Add(BuildingCategory.Offence);

        public static BuildingKey OrbitalLaser { get; } = Add(BuildingCategory.Ultra);
        public static BuildingKey NukeLauncher { get; } = Add(BuildingCategory.Ultra);
        public static BuildingKey Ultralisk { get; } = Add(BuildingCategory.Ultra);
        public static BuildingKey KamikazeSignal { get; } = Add(BuildingCategory.Ultra);
        public static BuildingKey Broadsides { get; } = Add(BuildingCategory.Ultra);
        public static BuildingKey NovaArtillery { get; } = Add(BuildingCategory.Ultra);
        public static BuildingKey UltraCIWS { get; } = Add(BuildingCategory.Ultra);
        public static BuildingKey GlobeShield { get; } = Add(BuildingCategory.Ultra);
        public static BuildingKey Sledgehammer { get; } = Add(BuildingCategory.Ultra);
        public static BuildingKey RailCannon { get; } = Add(BuildingCategory.Ultra);
        public static BuildingKey MissileRevolver { get; } = Add(BuildingCategory.Ultra);

        /// <summary>
        /// Reading Table makes the static initializers finish first, so the list is full even if no
        /// single building property has been touched yet.
        /// </summary>
        public static IReadOnlyList<BuildingKey> AllKeys => Table.All;

        /// <summary>
        /// The compiler fills in name with the property whose initializer makes the call, so
        /// callers leave it out. Without a prefabName that same name becomes the prefab name:
        /// AirFactory gives a key for "AirFactory". Renaming such a property therefore also changes
        /// the prefab it points to, unless the old name is then passed as prefabName.
        /// </summary>
        private static BuildingKey Add(
            BuildingCategory category, string? prefabName = null, [CallerMemberName] string name = "") =>
            Table.Add(name, new BuildingKey(category, prefabName ?? name));
    }
}
