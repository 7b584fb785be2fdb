using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Units;
using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Data.Static;
using Ironwake.Utils;
using Ironwake.Utils.Fetchers;

namespace Ironwake.Buildables.Variants;

/// <summary>Says which variants a cruiser builds, by their place in the catalogue, or -1.</summary>
public interface IVariantChooser
{
    int ChooseBuildingVariant(string prefabName);

    /// <param name="factoryVariantType">The kind of variant that the unit's factory is, if it is one.</param>
    int ChooseUnitVariant(string prefabName, string? factoryVariantType);
}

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

/// <summary>The computer's cruiser has variants only in coin battles, and there by chance.</summary>
public sealed class EnemyVariantChooser : IVariantChooser
{
    /// <summary>One in so many is a variant.</summary>
    private const int Rarity = 5;

    public int ChooseBuildingVariant(string prefabName) => Choose(prefabName, VariantCatalog.MatchesBuilding);

    public int ChooseUnitVariant(string prefabName, string? factoryVariantType) =>
        Choose(prefabName, VariantCatalog.MatchesUnit);

    private static int Choose(string prefabName, Func<int, string, bool> matches)
    {
        if (ApplicationModel.Mode != GameMode.CoinBattle || RandomGenerator.Range(1, Rarity) != Rarity)
            return VariantFeatureFlags.NoVariantIndex;

        List<int> candidates = [];
        for (int index = 0; index < StaticData.Variants.Count; index++)
        {
            if (VariantCatalog.IsSelectable(index) && matches(index, prefabName))
                candidates.Add(index);
        }

        return candidates.Count == 0 ? VariantFeatureFlags.NoVariantIndex : RandomGenerator.RandomItem(candidates);
    }
}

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
