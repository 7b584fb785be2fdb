using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Buildings.Factories;
using Ironwake.Buildables.Units;
using Ironwake.Cruisers;
using Ironwake.Cruisers.Construction;

namespace Ironwake.UI.BattleScene;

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

/// <summary>Tells the hints when a cruiser's factory is ready, and when it is given work. The opponent has a monitor of its own.</summary>
public sealed class FactoryMonitor
{
    public FactoryMonitor(ICruiserBuildingMonitor buildingMonitor) => buildingMonitor.BuildingCompleted += OnBuildingCompleted;

    public event EventHandler? FactoryCompleted;

    public event EventHandler? UnitChosen;

    private void OnBuildingCompleted(object? sender, BuildingCompletedEventArgs e)
    {
        if (e.CompletedBuilding is not IFactory factory)
            return;

        FactoryCompleted?.Invoke(this, EventArgs.Empty);
        factory.NewUnitChosen += OnNewUnitChosen;
        factory.Destroyed += OnFactoryDestroyed;
    }

    private void OnNewUnitChosen(object? sender, EventArgs e) => UnitChosen?.Invoke(this, EventArgs.Empty);

    private void OnFactoryDestroyed(object? sender, DestroyedEventArgs e)
    {
        IFactory factory = (IFactory)e.DestroyedTarget;
        factory.NewUnitChosen -= OnNewUnitChosen;
        factory.Destroyed -= OnFactoryDestroyed;
    }
}
