using Ironwake.Buildables.Variants;

namespace Ironwake.UI.Filters;

/// <summary>A permission that never changes.</summary>
public sealed class StaticBroadcastingFilter(bool isMatch) : IBroadcastingFilter
{
    public event EventHandler? PotentialMatchChange
    {
        add { }
        remove { }
    }

    public bool IsMatch { get; } = isMatch;
}

/// <summary>A filter that gives every element the same answer for good.</summary>
public sealed class StaticBroadcastingFilter<T>(bool isMatch) : IBroadcastingFilter<T>
{
    public event EventHandler? PotentialMatchChange
    {
        add { }
        remove { }
    }

    public bool IsMatch(T element) => isMatch;

    public bool IsMatch(T element, VariantPrefab? variant) => isMatch;
}
