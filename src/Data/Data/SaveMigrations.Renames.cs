using Ironwake.Data.Models;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;
using Ironwake.Engine;
using static Ironwake.Data.Static.StaticPrefabKeys;

namespace Ironwake.Data;

public static partial class SaveMigrations
{
    private static readonly Dictionary<string, BuildingKey> RenamedBuildings = new()
    {
        ["AntiShipTurret"] = Buildings.ShipTurret,
        ["AntiAirTurret"] = Buildings.AirTurret,
        ["Railgun"] = Buildings.LasCannon,
        ["DeathstarLauncher"] = Buildings.OrbitalLaser,
        ["CoastGuard"] = Buildings.Coastguard,
        ["DroneStation"] = Buildings.DroneStation,
        ["EngineeringBay2"] = Buildings.DroneStation,
    };

    private static readonly Dictionary<string, UnitKey> RenamedUnits = new()
    {
        ["ArchonBattleship"] = Units.Mannowar,
    };

    /// <summary>Old names of templates may have one of these at their end. The first is misspelt there.</summary>
    private static readonly string[] OldEndings = ["Buliding", "Building", "Unit"];

    /// <summary>
    /// Replaces every key by the catalogue's own, whose name or category may have changed: the tesla field was once a
    /// tactical building. What the catalogue lacks goes, for no menu could show it.
    /// </summary>
    internal static bool ReplaceOutdatedKeys(GameModel game)
    {
        bool hasChanged = game.ReviseBuildings(key => FindPresentKey(key, RenamedBuildings, Buildings.AllKeys))
            | game.ReviseUnits(key => FindPresentKey(key, RenamedUnits, Units.AllKeys))
            | game.ReviseHulls(key => FindPresentKey(key, [], Hulls.AllKeys));
        if (hasChanged)
            Log.Information("[SaveMigrations] Migrated legacy prefab renames (ShipTurret/AirTurret/LasCannon/OrbitalLaser/Mannowar).");
        return hasChanged;
    }

    /// <summary>The building that a player can own under this name, or could under an earlier version.</summary>
    internal static BuildingKey? FindBuilding(string name) => FindByAnyName(name, RenamedBuildings, StaticData.BuildingKeys);

    /// <summary>The same for a unit.</summary>
    internal static UnitKey? FindUnit(string name) => FindByAnyName(name, RenamedUnits, StaticData.UnitKeys);

    private static TKey? FindPresentKey<TKey>(TKey old, Dictionary<string, TKey> renamed, IReadOnlyList<TKey> catalogue)
        where TKey : PrefabKey
    {
        TKey? present = FindByAnyName(old.PrefabName, renamed, catalogue);
        if (present is null)
            Log.Warning($"[SaveMigrations] The saved game holds {old.PrefabName}, which this version doesn't have.");
        return present;
    }

    private static TKey? FindByAnyName<TKey>(string name, Dictionary<string, TKey> renamed, IReadOnlyList<TKey> catalogue)
        where TKey : PrefabKey
    {
        if (OldEndings.FirstOrDefault(ending => name.EndsWith(ending, StringComparison.Ordinal)) is { } oldEnding)
            name = name[..^oldEnding.Length];
        return renamed.GetValueOrDefault(name) ?? catalogue.FindNamed(name);
    }
}
