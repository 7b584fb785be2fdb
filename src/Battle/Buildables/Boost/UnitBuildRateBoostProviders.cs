using System.Collections.ObjectModel;

namespace Ironwake.Buildables.Boost;

/// <summary>What speeds up the construction of a cruiser's units, by kind.</summary>
public sealed class UnitBuildRateBoostProviders
{
    public ObservableCollection<IBoostProvider> AircraftProviders { get; } = [];

    public ObservableCollection<IBoostProvider> ShipProviders { get; } = [];
}
