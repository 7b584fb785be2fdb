using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;

namespace Ironwake.Data.Models;

// Which variant the player has chosen for a building or unit.
public sealed partial class Loadout
{
    /// <summary>The variant in which the player builds a building, or -1.</summary>
    public int GetSelectedBuildingVariantIndex(string? prefabName)
    {
        foreach (int index in SelectedVariants)
        {
            if (VariantCatalog.IsSelectable(index) && VariantCatalog.MatchesBuilding(index, prefabName))
                return index;
        }
        return VariantFeatureFlags.NoVariantIndex;
    }

    /// <summary>The variant in which the player builds a unit, or -1.</summary>
    public int GetSelectedUnitVariantIndex(string? prefabName)
    {
        foreach (int index in SelectedVariants)
        {
            if (VariantCatalog.IsSelectable(index) && VariantCatalog.MatchesUnit(index, prefabName))
                return index;
        }
        return VariantFeatureFlags.NoVariantIndex;
    }

    /// <summary>The variant in which the player builds a building or unit in an online battle, or -1.</summary>
    public int GetSelectedVariantIndex(PvPPrefabKey key)
    {
        Func<int, string?, bool> matches = key.Original is UnitKey ? VariantCatalog.MatchesPvPUnit : VariantCatalog.MatchesPvPBuilding;
        return SelectedVariants
            .Where(index => VariantFeatureFlags.PvPVariantsEnabled && VariantCatalog.IsSelectable(index) && matches(index, key.PrefabName))
            .Select(VariantFeatureFlags.ResolvePvPVariantIndex)
            .FirstOrDefault(VariantFeatureFlags.NoVariantIndex);
    }
}
