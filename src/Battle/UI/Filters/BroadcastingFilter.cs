namespace Ironwake.UI.Filters;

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
