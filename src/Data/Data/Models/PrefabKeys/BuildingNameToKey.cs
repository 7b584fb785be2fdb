using Ironwake.Data.Static;

namespace Ironwake.Data.Models.PrefabKeys;

public interface IBuildingNameToKey
{
    BuildingKey? GetKey(string buildingName);
}

/// <summary>Finds a building's key by the names that menus and old layouts use for it.</summary>
public sealed class BuildingNameToKey : IBuildingNameToKey
{
    private readonly NameMap<BuildingKey> _keys = new(nameof(BuildingNameToKey), "building name");

    /// <param name="findNames">The names of a building's template, or nothing if it isn't loaded.</param>
    public BuildingNameToKey(IEnumerable<BuildingKey> keys, Func<BuildingKey, TemplateNames?> findNames)
    {
        foreach (BuildingKey key in keys)
        {
            TemplateNames? names = findNames(key);
            _keys.Add(key.PrefabName, key, "PrefabKeyName");
            _keys.AddNamesOf(key, names);
        }

        AddAliases();
    }

    /// <remarks>Some old layouts hold the misspelt ending.</remarks>
    public BuildingKey? GetKey(string buildingName) =>
        _keys.Find(buildingName)
        ?? _keys.FindWithoutEnding(buildingName, "Buliding")
        ?? _keys.FindWithoutEnding(buildingName, "Building");

    private void AddAliases()
    {
        AddAlias("EngineeringBayBuilding", StaticPrefabKeys.Buildings.DroneStation);
        AddAlias("EngineeringBay2Building", StaticPrefabKeys.Buildings.DroneStation);
        AddAlias("EngineeringBay4Building", StaticPrefabKeys.Buildings.DroneStation4);
        AddAlias("EngineeringBay6Building", StaticPrefabKeys.Buildings.DroneStation6);
        AddAlias("EngineeringBay8Building", StaticPrefabKeys.Buildings.DroneStation8);
        AddAlias("CreditGenerator1Building", StaticPrefabKeys.Buildings.CreditGenerator1);
        AddAlias("CreditGenerator2Building", StaticPrefabKeys.Buildings.CreditGenerator2);
        AddAlias("ArtilleryBuilding", StaticPrefabKeys.Buildings.Artillery);
        AddAlias("ShieldGeneratorBuilding", StaticPrefabKeys.Buildings.ShieldGenerator);
        AddAlias("AntiShipTurretUnit", StaticPrefabKeys.Buildings.ShipTurret);
        AddAlias("MastMissilePodBuliding", StaticPrefabKeys.Buildings.MissilePod);
        AddAlias("CoastGuardBuilding", StaticPrefabKeys.Buildings.Coastguard);
        AddAlias("CoastGuard", StaticPrefabKeys.Buildings.Coastguard);
        AddAlias("CoastguardBuilding", StaticPrefabKeys.Buildings.Coastguard);
        AddAlias("Coastguard", StaticPrefabKeys.Buildings.Coastguard);
    }

    private void AddAlias(string alias, BuildingKey key) => _keys.Add(alias, key, "Alias");
}
