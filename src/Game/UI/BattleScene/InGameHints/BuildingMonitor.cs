using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Buildings.Factories;
using Ironwake.Buildables.Units;
using Ironwake.Cruisers;

namespace Ironwake.UI.BattleScene.InGameHints;

/// <summary>Tells when a cruiser begins a threat, or an answer to one.</summary>
public sealed class BuildingMonitor
{
    public BuildingMonitor(ICruiserController cruiser) =>
        cruiser.BuildingStarted += (_, e) => Classify(e.StartedBuilding)?.Invoke(this, EventArgs.Empty);

    public event EventHandler? AirFactoryStarted;

    public event EventHandler? NavalFactoryStarted;

    public event EventHandler? OffensiveStarted;

    public event EventHandler? AirDefensiveStarted;

    public event EventHandler? ShipDefensiveStarted;

    public event EventHandler? ShieldStarted;

    private EventHandler? Classify(IBuilding building) => (building, building.Category, building.SlotSpecification.BuildingFunction) switch
    {
        (IFactory { UnitCategory: UnitCategory.Aircraft }, _, _) => AirFactoryStarted,
        (IFactory { UnitCategory: UnitCategory.Naval }, _, _) => NavalFactoryStarted,
        (_, BuildingCategory.Offence, _) => OffensiveStarted,
        (_, not BuildingCategory.Defence, BuildingFunction.Shield) => ShieldStarted,
        (_, BuildingCategory.Defence, BuildingFunction.AntiAir) => AirDefensiveStarted,
        (_, BuildingCategory.Defence, BuildingFunction.AntiShip) => ShipDefensiveStarted,
        _ => null,
    };
}
