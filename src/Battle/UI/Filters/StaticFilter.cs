using Ironwake.Buildables.Variants;
using Ironwake.Utils;

namespace Ironwake.UI.Filters;

/// <summary>A filter that gives every element the same answer.</summary>
public sealed class StaticFilter<T>(bool isMatch) : IFilter<T>
{
    public bool IsMatch(T element) => isMatch;

    public bool IsMatch(T element, VariantPrefab? variant) => isMatch;
}
