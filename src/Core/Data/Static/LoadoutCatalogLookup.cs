using Ironwake.Buildables.Variants;
using Ironwake.Cruisers;

namespace Ironwake.Data.Static;

/// <summary>What variants and body kits belong to, known without any content. The maps are in the order of the numbers.</summary>
public static class LoadoutCatalogLookup
{
    public static IReadOnlyDictionary<int, ParentBuildable> VariantIndexToParent => field ??= StaticData.Variants
        .Where(variant => variant.Parent is not null)
        .ToDictionary(variant => variant.Index, variant => variant.Parent!.Value);

    public static IReadOnlyDictionary<int, HullType> BodykitIndexToHullType =>
        field ??= StaticData.Bodykits.ToDictionary(bodykit => bodykit.Index, bodykit => bodykit.CruiserType);

    public static bool TryGetVariantParent(int variantIndex, out ParentBuildable parent) =>
        VariantIndexToParent.TryGetValue(variantIndex, out parent);

    public static bool TryGetBodykitHullType(int bodykitIndex, out HullType hullType) =>
        BodykitIndexToHullType.TryGetValue(bodykitIndex, out hullType);
}
