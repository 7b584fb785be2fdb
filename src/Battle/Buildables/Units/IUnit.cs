using System.Collections.ObjectModel;
using Ironwake.Buildables.Boost;
using Ironwake.Buildables.Variants;
using Ironwake.Cruisers.Drones;

namespace Ironwake.Buildables.Units;

/// <summary>A ship or an aircraft.</summary>
public interface IUnit : IBuildable
{
    UnitCategory Category { get; }

    /// <summary>Where the unit's construction gets its drones.</summary>
    IDroneConsumerProvider DroneConsumerProvider { set; }

    Direction FacingDirection { get; }

    float MaxVelocityInMPerS { get; }

    bool IsUltra { get; }

    /// <summary>The variant by its place in the catalogue, or -1.</summary>
    int VariantIndex { get; set; }

    /// <summary>How much higher than usual the unit appears, in metres.</summary>
    float YSpawnOffset { get; }

    void AddBuildRateBoostProviders(ObservableCollection<IBoostProvider> boostProviders);

    void AddHealthBoostProviders(ObservableCollection<IBoostProvider> boostProviders);

    void OverwriteComparableItem(string name, string description);

    void ApplyVariantStats(StatVariant statVariant);
}
