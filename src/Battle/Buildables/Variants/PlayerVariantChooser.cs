using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Data.Static;

namespace Ironwake.Buildables.Variants;

/// <summary>The variants of the player's loadout. A factory hands its own kind on to units that have none.</summary>
public sealed class PlayerVariantChooser(Loadout loadout) : IVariantChooser
{
    public int ChooseBuildingVariant(string prefabName) => loadout.GetSelectedBuildingVariantIndex(prefabName);

    public int ChooseUnitVariant(string prefabName, string? factoryVariantType)
    {
        int chosen = loadout.GetSelectedUnitVariantIndex(prefabName);
        return !VariantCatalog.TryGetStats(chosen, out _)
            && VariantLookup.TryGetVariantIndexForBuildable(prefabName, factoryVariantType, out int inherited)
            ? inherited
            : chosen;
    }
}
