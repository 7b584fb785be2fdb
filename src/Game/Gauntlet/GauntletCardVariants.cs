using Ironwake.Buildables.Variants;
using Ironwake.Data;
using Ironwake.Data.Models.Gauntlet;

namespace Ironwake.Gauntlet;

/// <summary>Gives what is placed the variant of the card that is being played. The loadout has no say in the Gauntlet.</summary>
public sealed class GauntletCardVariants : IVariantChooser
{
    public GauntletDeckCard? Card { get; set; }

    public int ChooseBuildingVariant(string prefabName) =>
        Card?.PrefabName == prefabName && Card.TryGetVariantIndex(out int variantIndex) ? variantIndex : VariantFeatureFlags.NoVariantIndex;

    public int ChooseUnitVariant(string prefabName, string? factoryVariantType) => ChooseBuildingVariant(prefabName);
}
