using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Units;
using Ironwake.Data;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Utils.Fetchers;

namespace Ironwake.Buildables.Variants;

/// <summary>The template component of a variant for which the display catalogue has no statistics.</summary>
public sealed class VariantPrefab : Prefab
{
    /// <summary>Its place in the catalogue.</summary>
    public int VariantIndex { get; init; }

    public Sprite? VariantSprite { get; init; }

    /// <summary>The building or unit that it changes.</summary>
    public ParentBuildable Parent { get; set; }

    public StatVariant StatVariant { get; init; } = new();

    public bool IsUnit() => Parent.IsUnit();

    /// <summary>The key of the parent's template.</summary>
    public IPrefabKey? GetPrefabKey()
    {
        if (VariantCatalog.TryGetParentBuildingKey(Parent, out BuildingKey? building))
            return building;
        if (VariantCatalog.TryGetParentUnitKey(Parent, out UnitKey? unit))
            return unit;

        Log.Error($"Prefab key is null for parent: {Parent}");
        return null;
    }

    /// <summary>The parent's template, if that is a building.</summary>
    public IBuilding? GetBuilding()
    {
        if (GetPrefabKey() is not BuildingKey key)
            Log.Error($"Building key is null for parent: {Parent}");
        else if (!PrefabFetcher.HasPrefab(key))
            Log.Error($"Building wrapper prefab is null for key: {key}");
        else
            return PrefabFactory.GetBuildingWrapperPrefab(key).Buildable;
        return null;
    }

    /// <summary>The parent's template, if that is a unit.</summary>
    public IUnit? GetUnit()
    {
        IPrefabKey? key = GetPrefabKey();
        if (key is UnitKey && PrefabFetcher.HasPrefab(key))
            return PrefabFactory.GetUnitWrapperPrefab(key).Buildable;

        Log.Warning($"Unit wrapper not yet loaded for variant: {key?.PrefabName ?? "null"}");
        return null;
    }

    /// <summary>The key of the parent in an online battle.</summary>
    public PvPPrefabKey? GetPvPPrefabKey() =>
        VariantCatalog.TryGetParentBuildingKey(Parent, out BuildingKey? building) ? new PvPPrefabKey(building)
        : VariantCatalog.TryGetParentUnitKey(Parent, out UnitKey? unit) ? new PvPPrefabKey(unit)
        : null;

    /// <summary>The same as <see cref="GetBuilding"/>: online battles build from the same templates.</summary>
    public IBuilding? GetPvPBuilding()
    {
        if (GetPvPPrefabKey()?.Original is BuildingKey)
            return GetBuilding();

        Log.Error("PvP Building key is null");
        return null;
    }

    /// <summary>The same as <see cref="GetUnit"/>.</summary>
    public IUnit? GetPvPUnit() => GetUnit();

    public string? GetParentName() => (IsUnit() ? GetUnit() : (IBuildable?)GetBuilding())?.Name;
}
