/*
 * Swaps keys from older saves for the present ones. Both lists of the game are passed through a
 * lookup that returns today's key for an old name and the same key for any other.
 */
using Ironwake.Data.Models;
using Ironwake.Data.Models.PrefabKeys;
using static Ironwake.Data.Static.StaticPrefabKeys;

namespace Ironwake.Data;

public static partial class SaveMigrations
{
    /// <summary>
    /// Names are matched with exact case, hence the several spellings of one building.
    /// "DroneStation" maps to its own name so that the key as a whole, category included, is
    /// today's.
    /// </summary>
    private static readonly Dictionary<string, BuildingKey> RenamedBuildings = new()
    {
        ["AntiShipTurret"] = Buildings.ShipTurret,
        ["AntiAirTurret"] = Buildings.AirTurret,
        ["Railgun"] = Buildings.LasCannon,
        ["DeathstarLauncher"] = Buildings.OrbitalLaser,
        ["CoastGuardBuilding"] = Buildings.Coastguard,
        ["CoastguardBuilding"] = Buildings.Coastguard,
        ["CoastGuard"] = Buildings.Coastguard,
        ["DroneStation"] = Buildings.DroneStation,
        ["EngineeringBay2"] = Buildings.DroneStation,
        ["EngineeringBayBuilding"] = Buildings.DroneStation,
        ["EngineeringBay2Building"] = Buildings.DroneStation,
    };

    private static readonly Dictionary<string, UnitKey> RenamedUnits = new()
    {
        ["ArchonBattleship"] = Units.Mannowar,
    };

    /// <summary>
    /// The single | runs both revisions. With ||, a change among the buildings would leave the
    /// units unrevised.
    /// </summary>
    internal static bool ReplaceRenamedBuildables(GameModel game) =>
        game.ReviseBuildings(GetPresentKey) | game.ReviseUnits(GetPresentKey);

    /// <remarks>The tesla field was once a tactical building.</remarks>
    private static BuildingKey GetPresentKey(BuildingKey key) =>
        key.PrefabName.Equals(Buildings.TeslaField.PrefabName, StringComparison.OrdinalIgnoreCase)
            ? Buildings.TeslaField
            : RenamedBuildings.GetValueOrDefault(key.PrefabName, key);

    private static UnitKey GetPresentKey(UnitKey key) => RenamedUnits.GetValueOrDefault(key.PrefabName, key);
}
