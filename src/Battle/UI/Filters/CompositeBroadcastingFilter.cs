namespace Ironwake.UI.Filters;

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
