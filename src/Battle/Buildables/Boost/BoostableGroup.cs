using System.Collections.ObjectModel;
using System.Collections.Specialized;

namespace Ironwake.Buildables.Boost;

/// <inheritdoc cref="IBoostableGroup"/>
public sealed class BoostableGroup : IBoostableGroup
{
    private readonly BoostConsumer _boostConsumer = new();
    private readonly List<IBoostable> _boostables = [];
    private readonly List<ObservableCollection<IBoostProvider>> _boostProviders = [];

    public BoostableGroup() => _boostConsumer.BoostChanged += OnBoostChanged;

    public event EventHandler? BoostChanged;

    public void AddBoostable(IBoostable boostable)
    {
        _boostables.Add(boostable);
        boostable.BoostMultiplier = _boostConsumer.CumulativeBoost;
    }

    public bool RemoveBoostable(IBoostable boostable) => _boostables.Remove(boostable);

    public void AddBoostProvidersList(ObservableCollection<IBoostProvider> boostProviders)
    {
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
        if (e.Action == NotifyCollectionChangedAction.Add)
            ((IBoostProvider)e.NewItems![0]!).AddBoostConsumer(_boostConsumer);
        else if (e.Action == NotifyCollectionChangedAction.Remove)
            ((IBoostProvider)e.OldItems![0]!).RemoveBoostConsumer(_boostConsumer);
    }

    private void OnBoostChanged(object? sender, EventArgs e)
    {
        foreach (IBoostable boostable in _boostables)
            boostable.BoostMultiplier = _boostConsumer.CumulativeBoost;

        BoostChanged?.Invoke(this, EventArgs.Empty);
    }
}
