using Ironwake.Utils;

namespace Ironwake.UI.Filters;

/// <summary>Says whether something may act now, and announces when that changes.</summary>
public interface IBroadcastingFilter
{
    /// <summary>Raised when the answer may have changed; listeners ask again.</summary>
    event EventHandler? PotentialMatchChange;

    bool IsMatch { get; }
}

/// <summary>A filter over elements that announces when its answers may have changed.</summary>
public interface IBroadcastingFilter<in T> : IFilter<T>
{
    /// <summary>Raised when answers may have changed; listeners ask again.</summary>
    event EventHandler? PotentialMatchChange;
}
