/*
 * Carries boosts from changing collections of providers to the values that they multiply.
 * BoostableGroup follows the collections and hands its one BoostConsumer to each provider in them;
 * the provider then adds itself to that consumer. The consumer multiplies all its providers and
 * raises BoostChanged if the product differs, upon which the group writes it to its boostables and
 * raises its own event. CleanUp undoes these ties, and should be called when the group is done
 * with, since the collections and providers otherwise keep references to it.
 */
using System.Collections.ObjectModel;
using System.Collections.Specialized;

namespace Ironwake.Buildables.Boost;

/// <summary>A source of a boost, such as a booster building.</summary>
public interface IBoostProvider
{
    float BoostMultiplier { get; }

    void AddBoostConsumer(BoostConsumer boostConsumer);

    void RemoveBoostConsumer(BoostConsumer boostConsumer);
}

/// <inheritdoc cref="IBoostProvider"/>
public sealed class BoostProvider(float boostMultiplier) : IBoostProvider
{
    private readonly List<BoostConsumer> _boostConsumers = [];

    public float BoostMultiplier { get; } = boostMultiplier;

    public void AddBoostConsumer(BoostConsumer boostConsumer)
    {
        _boostConsumers.Add(boostConsumer);
        boostConsumer.AddBoostProvider(this);
    }

    public void RemoveBoostConsumer(BoostConsumer boostConsumer)
    {
        _boostConsumers.Remove(boostConsumer);
        boostConsumer.RemoveBoostProvider(this);
    }
}

/// <summary>A value that boosts multiply.</summary>
public interface IBoostable
{
    float BoostMultiplier { get; set; }
}

/// <inheritdoc cref="IBoostable"/>
public sealed class Boostable(float boostMultiplier) : IBoostable
{
    public float BoostMultiplier { get; set; } = boostMultiplier;
}

/// <summary>Multiplies the boosts of all its providers.</summary>
public sealed class BoostConsumer
{
    private const float DEFAULT_BOOST_MULTIPLIER = 1;

    private readonly List<IBoostProvider> _boostProviders = [];

    public event EventHandler? BoostChanged;

    public float CumulativeBoost { get; private set; } = DEFAULT_BOOST_MULTIPLIER;

    public void AddBoostProvider(IBoostProvider boostProvider)
    {
        // A provider counts once, however often it is added.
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
        // Starts from 1 and multiplies afresh, so without providers the boost is exactly 1 and
        // removals leave no rounding error behind.
        float boost = DEFAULT_BOOST_MULTIPLIER;
        foreach (IBoostProvider provider in _boostProviders)
            boost *= provider.BoostMultiplier;

        if (boost == CumulativeBoost)
            return;

        CumulativeBoost = boost;
        BoostChanged?.Invoke(this, EventArgs.Empty);
    }
}

/// <summary>Values that follow the same collections of boosts.</summary>
public sealed class BoostableGroup
{
    private readonly BoostConsumer _boostConsumer = new();
    private readonly List<IBoostable> _boostables = [];
    private readonly List<ObservableCollection<IBoostProvider>> _boostProviders = [];

    public BoostableGroup() => _boostConsumer.BoostChanged += OnBoostChanged;

    public event EventHandler? BoostChanged;

    public void AddBoostable(IBoostable boostable)
    {
        _boostables.Add(boostable);
        // The event tells only of later changes, so a newcomer gets the present product at once,
        // in place of the multiplier it came with.
        boostable.BoostMultiplier = _boostConsumer.CumulativeBoost;
    }

    /// <summary>
    /// A removed value keeps its last multiplier. The result is false if it wasn't in the group.
    /// </summary>
    public bool RemoveBoostable(IBoostable boostable) => _boostables.Remove(boostable);

    public void AddBoostProvidersList(ObservableCollection<IBoostProvider> boostProviders)
    {
        // Collections are compared by reference, so two empty ones are distinct. Following one
        // twice would handle each of its changes twice.
        if (_boostProviders.Contains(boostProviders))
            return;

        _boostProviders.Add(boostProviders);
        foreach (IBoostProvider provider in boostProviders)
            provider.AddBoostConsumer(_boostConsumer);

        boostProviders.CollectionChanged += OnBoostProvidersChanged;
    }

    public void AddBoostProvidersList(IReadOnlyList<ObservableCollection<IBoostProvider>> boostProvidersLists)
    {
        foreach (ObservableCollection<IBoostProvider> boostProviders in boostProvidersLists)
            AddBoostProvidersList(boostProviders);
    }

    /// <summary>Stops following all boosts. The values keep what they had.</summary>
    public void CleanUp()
    {
        // Must come before the providers are removed, or each removal would push a new product to
        // the values. Only the constructor subscribes, so collections added after CleanUp don't
        // reach the values.
        _boostConsumer.BoostChanged -= OnBoostChanged;
        foreach (ObservableCollection<IBoostProvider> boostProviders in _boostProviders)
        {
            boostProviders.CollectionChanged -= OnBoostProvidersChanged;
            foreach (IBoostProvider provider in boostProviders)
                provider.RemoveBoostConsumer(_boostConsumer);
        }

        _boostProviders.Clear();
    }

    private void OnBoostProvidersChanged(object? sender, NotifyCollectionChangedEventArgs e)
    {
        // Add and Remove on an ObservableCollection report one item at a time, so the first item
        // is the whole change.
        if (e.Action == NotifyCollectionChangedAction.Add)
            ((IBoostProvider)e.NewItems![0]!).AddBoostConsumer(_boostConsumer);
        else if (e.Action == NotifyCollectionChangedAction.Remove)
            ((IBoostProvider)e.OldItems![0]!).RemoveBoostConsumer(_boostConsumer);
    }

    private void OnBoostChanged(object? sender, EventArgs e)
    {
        // All values are set before the group's own event, so its listeners read the new
        // multipliers.
        foreach (IBoostable boostable in _boostables)
            boostable.BoostMultiplier = _boostConsumer.CumulativeBoost;

        BoostChanged?.Invoke(this, EventArgs.Empty);
    }
}
