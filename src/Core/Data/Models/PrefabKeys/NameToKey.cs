using Ironwake.Data.Static;
using Ironwake.Engine;

namespace Ironwake.Data.Models.PrefabKeys;

/// <summary>Finds the key of something that drones build by any of its names.</summary>
public abstract class BuildableNameToKey<TKey> where TKey : BuildableKey
{
    private readonly NameMap<TKey> _keys;
    private readonly string[] _endings;

    /// <param name="what">What is named, for warnings.</param>
    /// <param name="findNames">The names of a key's template, or nothing if it isn't loaded.</param>
    /// <param name="endings">What may stand behind a name.</param>
    private protected BuildableNameToKey(
        string what, IEnumerable<TKey> keys, Func<TKey, TemplateNames?> findNames, params string[] endings)
    {
        _keys = new NameMap<TKey>(GetType().Name, what);
        _endings = endings;
        foreach (TKey key in keys)
        {
            _keys.Add(key.PrefabName, key, "PrefabKeyName");
            _keys.AddNamesOf(key, findNames(key));
        }
    }

    public TKey? GetKey(string name) =>
        _keys.Find(name)
        ?? _endings.Select(ending => _keys.FindWithoutEnding(name, ending)).FirstOrDefault(key => key is not null);

    private protected void AddAlias(string alias, TKey key) => _keys.Add(alias, key, "Alias");
}

/// <remarks>The game's own templates need neither the endings nor the aliases.</remarks>
public sealed class BuildingNameToKey : BuildableNameToKey<BuildingKey>
{
    public BuildingNameToKey(IEnumerable<BuildingKey> keys, Func<BuildingKey, TemplateNames?> findNames)
        : base("building name", keys, findNames, "Buliding", "Building")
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
}

public sealed class UnitNameToKey(IEnumerable<UnitKey> keys, Func<UnitKey, TemplateNames?> findNames)
    : BuildableNameToKey<UnitKey>("unit name", keys, findNames, "Unit");

/// <summary>Finds a hull's key by any of its names, or by its type.</summary>
public sealed class HullNameToKey
{
    private readonly NameMap<HullKey> _keysByName = new(nameof(HullNameToKey), "hull name");
    private readonly NameMap<HullKey> _keysByType = new(nameof(HullNameToKey), "hull type");

    /// <param name="findNames">The names of a hull's template, or nothing if it isn't loaded.</param>
    public HullNameToKey(IEnumerable<HullKey> keys, Func<HullKey, TemplateNames?> findNames)
    {
        foreach (HullKey key in keys)
        {
            if (findNames(key) is { } names)
                _keysByName.AddNamesOf(key, names);
            else
                _keysByName.Add(key.PrefabName, key, "CatalogFallback");

            _keysByType.Add(key.PrefabName, key, "HullType");
        }
    }

    public HullKey? GetKey(string hullName) => _keysByName.Find(hullName);

    /// <param name="hullType">The text of a hull type.</param>
    public HullKey? GetKeyFromHullType(string hullType) => _keysByType.Find(hullType);
}

/// <summary>Finds keys by any of the names that a thing goes by. The first key to take a name keeps it.</summary>
/// <param name="owner">The map's owner and what it names, for warnings.</param>
internal sealed class NameMap<TKey>(string owner, string what) where TKey : PrefabKey
{
    private readonly Dictionary<string, TKey> _keys = [];

    public TKey? Find(string? name) =>
        !string.IsNullOrWhiteSpace(name) && _keys.TryGetValue(name, out TKey? key) ? key : null;

    /// <summary>Finds the key whose name stands before <paramref name="ending"/>.</summary>
    public TKey? FindWithoutEnding(string? name, string ending) =>
        name != null && name.EndsWith(ending, StringComparison.Ordinal) ? Find(name[..^ending.Length]) : null;

    public void Add(string? name, TKey key, string source)
    {
        if (string.IsNullOrWhiteSpace(name))
        {
            Log.Warning($"[{owner}] Skipping empty {what} mapping ({source}) for key '{key.PrefabName}'.");
            return;
        }

        if (_keys.TryAdd(name, key) || _keys[name].Equals(key))
            return;

        Log.Warning(
            $"[{owner}] Duplicate {what} '{name}' ({source}). " +
            $"Keeping existing key '{_keys[name].PrefabName}', ignoring '{key.PrefabName}'.");
    }

    public void AddNamesOf(TKey key, TemplateNames? template)
    {
        if (template is not { } names)
            return;

        Add(names.ObjectName, key, "NimbusObjectName");
        Add(names.DisplayName, key, "LocalizedDisplayName");
    }
}

/// <summary>The names that a loaded template goes by: that of its object, and the one that the player reads.</summary>
public readonly record struct TemplateNames(string ObjectName, string DisplayName);
