/*
 * Describes a group whose values take the combined boost of the collections it follows, from the
 * time they are added until CleanUp.
 */
using System.Collections.ObjectModel;

namespace Ironwake.Buildables.Boost;

/// <summary>Values that follow the same collections of boosts.</summary>
public interface IBoostableGroup
{
    event EventHandler? BoostChanged;

    void AddBoostable(IBoostable boostable);

    bool RemoveBoostable(IBoostable boostable);

    void AddBoostProvidersList(ObservableCollection<IBoostProvider> boostProviders);

    void AddBoostProvidersList(IReadOnlyList<ObservableCollection<IBoostProvider>> boostProvidersLists);

    void CleanUp();
}
