using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;
using Ironwake.Gauntlet;

namespace Ironwake.Data.Models.Gauntlet;

/// <summary>A building or unit that the player may use during a Gauntlet run.</summary>
public sealed record GauntletDeckCard(BuildableKey Key, GauntletVariantType Variant = GauntletVariantType.None)
{
    /// <summary>Whether it was dealt to fill up the hand. Such a card fetches nothing, or its owner could sell more of them for ever.</summary>
    public bool WasGiven { get; init; }

    public bool IsBuilding => Key is BuildingKey;

    public BuildingKey? BuildingKey => Key as BuildingKey;

    public UnitKey? UnitKey => Key as UnitKey;

    public string PrefabName => Key.PrefabName;

    /// <summary>The same for all cards of one building or unit, whatever their variants.</summary>
    public string BaseItemId => BaseItemIdFor(Key);

    public static GauntletDeckCard CreateBuilding(BuildingKey key, GauntletVariantType variant = GauntletVariantType.None) =>
        new(key, variant);

    public static GauntletDeckCard CreateUnit(UnitKey key, GauntletVariantType variant = GauntletVariantType.None) =>
        new(key, variant);

    public static string BaseItemIdFor(BuildableKey key) => (key is BuildingKey ? "b:" : "u:") + key.PrefabName;

    /// <summary>Finds the card's variant in the catalogue; -1 for a plain card or one whose variant doesn't exist.</summary>
    public bool TryGetVariantIndex(out int variantIndex)
    {
        if (Variant != GauntletVariantType.None
            && VariantLookup.TryGetVariantIndexForBuildable(PrefabName, Variant.ToString(), out variantIndex)
            && !GauntletVariantRules.IsBuildStateVariant(StaticData.Variants[variantIndex].VariantNameStringKeyBase))
        {
            return true;
        }

        variantIndex = -1;
        return false;
    }
}
