using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Units;
using Ironwake.Data.Models;
using Ironwake.Data.Static;
using Ironwake.Utils.Fetchers;

namespace Ironwake.Buildables.Variants;

/// <summary>Which variant the player has chosen for a template.</summary>
public static class LoadoutExtensions
{
    public static int GetSelectedBuildingVariantIndex(this Loadout loadout, IBuilding? building) =>
        loadout.GetSelectedBuildingVariantIndex(building?.PrefabName);

    public static int GetSelectedUnitVariantIndex(this Loadout loadout, IUnit? unit) => loadout.GetSelectedUnitVariantIndex(unit?.PrefabName);

    /// <summary>The chosen variant's template. One whose statistics stand in the catalogue has none.</summary>
    public static VariantPrefab? GetSelectedBuildingVariant(this Loadout loadout, IBuilding? building) =>
        FindTemplate(loadout.GetSelectedBuildingVariantIndex(building));

    /// <inheritdoc cref="GetSelectedBuildingVariant"/>
    public static VariantPrefab? GetSelectedUnitVariant(this Loadout loadout, IUnit? unit) =>
        FindTemplate(loadout.GetSelectedUnitVariantIndex(unit));

    private static VariantPrefab? FindTemplate(int variantIndex) =>
        variantIndex < 0 ? null : PrefabFactory.GetVariant(StaticPrefabKeys.Variants.GetVariantKey(variantIndex));
}
