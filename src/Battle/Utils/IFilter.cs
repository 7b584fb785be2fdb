using Ironwake.Buildables.Variants;

namespace Ironwake.Utils;

/// <summary>A question that is answered with yes or no for each element.</summary>
public interface IFilter<in T>
{
    bool IsMatch(T element);

    /// <summary>The same for an element that is to be built as the given variant. Most filters don't care.</summary>
    bool IsMatch(T element, VariantPrefab? variant) => IsMatch(element);
}
