using System.Collections.ObjectModel;
using Ironwake.Buildables.Boost;

namespace Ironwake.Buildables.Buildings.Turrets.Stats;

/// <summary>Puts a cruiser's boosts on top of a weapon's own numbers.</summary>
public interface ITurretStatsFactory
{
    ITurretStats CreateBoostedTurretStats(
        ITurretStats baseStats,
        ObservableCollection<IBoostProvider> localBoostProviders,
        IReadOnlyList<ObservableCollection<IBoostProvider>> globalFireRateBoostProviders);
}
