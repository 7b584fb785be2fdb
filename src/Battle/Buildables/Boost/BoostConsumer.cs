/*
 * Keeps the product of its providers' multipliers and raises BoostChanged when it changes. Adding
 * and removing both end in UpdateBoost, which multiplies the whole list afresh, so 1.5 and 2 give
 * 3, and removing 2 gives exactly 1.5.
 */
namespace Ironwake.Buildables.Boost;

/// <inheritdoc cref="IBoostConsumer"/>
public sealed class BoostConsumer : IBoostConsumer
{
    private const float DEFAULT_BOOST_MULTIPLIER = 1;

    private readonly List<IBoostProvider> _boostProviders = [];

    public event EventHandler? BoostChanged;

    public float CumulativeBoost { get; private set; } = DEFAULT_BOOST_MULTIPLIER;

    public void AddBoostProvider(IBoostProvider boostProvider)
    {
        if (_boostProviders.Contains(boostProvider))
            return;

        _boostProviders.Add(boostProvider);
        UpdateBoost();
    }

    public void RemoveBoostProvider(IBoostProvider boostProvider)
    {
        _boostProviders.Remove(boostProvider);
        UpdateBoost();
    }

    private void UpdateBoost()
    {
        float boost = DEFAULT_BOOST_MULTIPLIER;
        foreach (IBoostProvider provider in _boostProviders)
            boost *= provider.BoostMultiplier;

        // Listeners hear nothing if the product stays equal, as when a provider of 1 joins.
        if (boost == CumulativeBoost)
            return;

        CumulativeBoost = boost;
        BoostChanged?.Invoke(this, EventArgs.Empty);
    }
}
