using Ironwake.Utils;

namespace Ironwake.UI;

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

/// <summary>Grants or withdraws a permission.</summary>
public interface IPermitter
{
    bool IsMatch { set; }
}

/// <summary>One permission: its owner sets it, those that must obey it listen.</summary>
public sealed class BroadcastingFilter(bool isMatch) : IBroadcastingFilter, IPermitter
{
    private bool _isMatch = isMatch;

    public event EventHandler? PotentialMatchChange;

    public bool IsMatch
    {
        get => _isMatch;
        set
        {
            if (_isMatch == value)
                return;
            _isMatch = value;
            PotentialMatchChange?.Invoke(this, EventArgs.Empty);
        }
    }
}

/// <summary>
/// A master switch over several filters. It has a value of its own, which isn't worked out from theirs: they can
/// still be set one by one.
/// </summary>
public sealed class CompositeBroadcastingFilter : IBroadcastingFilter, IPermitter
{
    private readonly BroadcastingFilter[] _filters;
    private bool _isMatch;

    public CompositeBroadcastingFilter(bool isMatch, params BroadcastingFilter[] filters)
    {
        _filters = filters;
        IsMatch = isMatch;
    }

    public event EventHandler? PotentialMatchChange;

    public bool IsMatch
    {
        get => _isMatch;
        set
        {
            if (_isMatch == value)
                return;

            _isMatch = value;
            foreach (BroadcastingFilter filter in _filters)
                filter.IsMatch = value;
            PotentialMatchChange?.Invoke(this, EventArgs.Empty);
        }
    }
}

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
}

/// <summary>A filter that gives every element the same answer.</summary>
public sealed class StaticFilter<T>(bool isMatch) : IFilter<T>
{
    public bool IsMatch(T element) => isMatch;
}
