using System.Collections.ObjectModel;
using Ironwake.Buildables.Boost;

namespace Ironwake.Cruisers;

// What the hull does for everything that its side builds.
public partial class Cruiser
{
    private readonly List<BoostStats> _boosts;

    // One for each boost, from the moment that the cruiser is ready for battle.
    private readonly List<IBoostProvider> _boostsProvided = [];

    public IReadOnlyList<BoostStats> Boosts => _boosts;

    public void AddBoost(BoostStats boost)
    {
        _boosts.Add(boost);
        Provide(boost);
    }

    /// <summary>Ends all boosts of the type, however strong.</summary>
    public void RemoveBoost(BoostStats boost)
    {
        for (int i = _boosts.Count - 1; i >= 0; i--)
        {
            if (_boosts[i].BoostType != boost.BoostType)
                continue;

            FindBoostProviders(boost.BoostType).Remove(_boostsProvided[i]);
            _boosts.RemoveAt(i);
            _boostsProvided.RemoveAt(i);
        }
    }

    private void ProvideBoosts()
    {
        foreach (BoostStats boost in _boosts)
            Provide(boost);
    }

    private void Provide(BoostStats boost)
    {
        BoostProvider provider = new(boost.BoostAmount);
        _boostsProvided.Add(provider);
        FindBoostProviders(boost.BoostType).Add(provider);
    }

    private ObservableCollection<IBoostProvider> FindBoostProviders(BoostType boostType) =>
        CruiserSpecificFactories.GlobalBoostProviders.BoostTypeToBoostProvider(boostType);
}
