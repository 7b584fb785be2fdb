using Ironwake.Data;
using Ironwake.Data.Static;
using Ironwake.Utils;

namespace Ironwake.Buildables.Variants;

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
