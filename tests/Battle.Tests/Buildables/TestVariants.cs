using Ironwake.Buildables.Variants;
using Ironwake.Data;

namespace Ironwake.Tests.Buildables;

/// <summary>Variants with numbers of a test's own. <see cref="DisplayCatalogProvider.Reset"/> takes them away.</summary>
internal static class TestVariants
{
    /// <summary>Makes this the only variant with statistics.</summary>
    public static void Set(int index, StatVariant stats) =>
        DisplayCatalogProvider.Init(new DisplayCatalog { Variants = [new VariantDisplayEntry(index, default) { Stats = stats }] });
}
