namespace Ironwake.UI;

/// <summary>Keeps elements switched on exactly while a filter permits it, as long as the filter lives.</summary>
public sealed class FilterToggler
{
    private readonly IBroadcastingFilter _shouldBeEnabledFilter;
    private readonly Togglable[] _togglables;

    public FilterToggler(IBroadcastingFilter shouldBeEnabledFilter, params Togglable[] togglables)
    {
        _shouldBeEnabledFilter = shouldBeEnabledFilter;
        _togglables = togglables;
        _shouldBeEnabledFilter.PotentialMatchChange += (_, _) => Apply();
        Apply();
    }

    private void Apply()
    {
        foreach (Togglable togglable in _togglables)
            togglable.Enabled = _shouldBeEnabledFilter.IsMatch;
    }
}
