using System.Collections.ObjectModel;

namespace Ironwake.Buildables.Boost;

/// <summary>All boosts that work for a whole cruiser, by kind. Sources add theirs; whatever is boosted follows them.</summary>
public sealed class GlobalBoostProviders
{
    public ObservableCollection<IBoostProvider> AircraftBoostProviders { get; } = [];

    public ObservableCollection<IBoostProvider> TurretAccuracyBoostProviders { get; } = [];

    public ObservableCollection<IBoostProvider> DefenseFireRateBoostProviders { get; } = [];

    public ObservableCollection<IBoostProvider> OffenseFireRateBoostProviders { get; } = [];

    public ObservableCollection<IBoostProvider> ShieldRechargeRateBoostProviders { get; } = [];

    public ObservableCollection<IBoostProvider> RocketBuildingsFireRateBoostProviders { get; } = [];

    public BuildingBuildRateBoostProviders BuildingBuildRate { get; } = new();

    public UnitBuildRateBoostProviders UnitBuildRate { get; } = new();

    public BuildingHealthBoostProviders BuildingHealth { get; } = new();

    /// <summary>Changes to single kinds of buildable, by the name of their template.</summary>
    public Dictionary<string, SpecializedBuildableModifiers> SpecializedBuildableBoosts { get; } = [];

    /// <summary>A new collection that nobody adds to, for things that no boost applies to.</summary>
    public ObservableCollection<IBoostProvider> DummyBoostProviders => [];

    public ObservableCollection<IBoostProvider> BoostTypeToBoostProvider(BoostType boostType) => boostType switch
    {
        BoostType.AccuracyAllBuilding => TurretAccuracyBoostProviders,
        BoostType.BuildRateAircraft => UnitBuildRate.AircraftProviders,
        BoostType.BuildRateAirFactory => BuildingBuildRate.AirFactoryProviders,
        BoostType.BuildRateAllBuilding => BuildingBuildRate.AllBuildingsProviders,
        BoostType.BuildRateDefense => BuildingBuildRate.DefensivesProviders,
        BoostType.BuildRateDrone => BuildingBuildRate.DroneBuildingsProviders,
        BoostType.BuildRateMast => BuildingBuildRate.MastStructureProviders,
        BoostType.BuildRateOffense => BuildingBuildRate.OffensivesProviders,
        BoostType.BuildRateRocket => BuildingBuildRate.RocketBuildingsProviders,
        BoostType.BuildRateSeaFactory => BuildingBuildRate.NavalFactoryProviders,
        BoostType.BuildRateShield => BuildingBuildRate.ShieldsProviders,
        BoostType.BuildRateShip => UnitBuildRate.ShipProviders,
        BoostType.BuildRateTactical => BuildingBuildRate.TacticalsProviders,
        BoostType.BuildRateTacticalUltra => BuildingBuildRate.TacticalUltrasProviders,
        BoostType.BuildRateUltra => BuildingBuildRate.UltrasProviders,
        BoostType.FireRateDefense => DefenseFireRateBoostProviders,
        BoostType.FireRateOffense => OffenseFireRateBoostProviders,
        BoostType.FireRateRocket => RocketBuildingsFireRateBoostProviders,
        BoostType.HealthAllBuilding => BuildingHealth.AllBuildingsProviders,
        BoostType.RechargeRateShield => ShieldRechargeRateBoostProviders,
        _ => throw new NotImplementedException($"There are no boosts of type {boostType}."),
    };
}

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

    public ObservableCollection<IBoostProvider> AllBuildingsProviders { get; } = [];

    public ObservableCollection<IBoostProvider> TacticalUltrasProviders { get; } = [];

    public ObservableCollection<IBoostProvider> MastStructureProviders { get; } = [];
}

/// <summary>What speeds up the construction of a cruiser's units, by kind.</summary>
public sealed class UnitBuildRateBoostProviders
{
    public ObservableCollection<IBoostProvider> AircraftProviders { get; } = [];

    public ObservableCollection<IBoostProvider> ShipProviders { get; } = [];
}

/// <summary>What makes a cruiser's buildings tougher.</summary>
public sealed class BuildingHealthBoostProviders
{
    public ObservableCollection<IBoostProvider> AllBuildingsProviders { get; } = [];
}

/// <summary>What a cruiser changes in one kind of buildable.</summary>
/// <param name="DroneRequirementOverride">The drones that it takes instead; below 1 there is no change.</param>
public sealed record SpecializedBuildableModifiers(
    float BuildTimeMultiplier = 1, int DroneRequirementOverride = 0, float HealthMultiplier = 1);
