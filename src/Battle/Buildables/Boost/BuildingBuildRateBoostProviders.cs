/*
 * Gives each kind of building its own observable collection of build rate boosts. Each is made
 * once, empty, and can't be replaced, so whoever subscribes to one also hears of providers added
 * later.
 */
using System.Collections.ObjectModel;

namespace Ironwake.Buildables.Boost;

/// <summary>What speeds up the construction of a cruiser's buildings, by kind.</summary>
public sealed class BuildingBuildRateBoostProviders
{
    public ObservableCollection<IBoostProvider> DefensivesProviders { get; } = [];

    public ObservableCollection<IBoostProvider> OffensivesProviders { get; } = [];

    public ObservableCollection<IBoostProvider> TacticalsProviders { get; } = [];

    public ObservableCollection<IBoostProvider> ShieldsProviders { get; } = [];

    public ObservableCollection<IBoostProvider> UltrasProviders { get; } = [];

    public ObservableCollection<IBoostProvider> AirFactoryProviders { get; } = [];

    public ObservableCollection<IBoostProvider> NavalFactoryProviders { get; } = [];

    public ObservableCollection<IBoostProvider> RocketBuildingsProviders { get; } = [];

    public ObservableCollection<IBoostProvider> DroneBuildingsProviders { get; } = [];

    /// <summary>
    /// Stands apart from the other collections: a provider added here isn't copied to them, so a
    /// building must follow this one as well as that of its kind.
    /// </summary>
    public ObservableCollection<IBoostProvider> AllBuildingsProviders { get; } = [];

    public ObservableCollection<IBoostProvider> TacticalUltrasProviders { get; } = [];

    public ObservableCollection<IBoostProvider> MastStructureProviders { get; } = [];
}
