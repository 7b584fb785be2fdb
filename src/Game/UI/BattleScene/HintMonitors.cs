using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Buildings.Factories;
using Ironwake.Buildables.Units;
using Ironwake.Cruisers;
using Ironwake.Cruisers.Construction;
using Ironwake.Cruisers.Drones;
using Ironwake.Data.Static;

namespace Ironwake.UI.BattleScene;

/// <summary>What a building means to the other side, as far as a hint speaks of it.</summary>
public enum BuildingRole
{
    None,
    AirFactory,
    NavalFactory,
    Offence,
    AirDefence,
    ShipDefence,

    /// <summary>Only in the hull's forward half: a frigate lies out of reach of the others.</summary>
    Mortar,
    Shield,
}

/// <summary>
/// Tells when a cruiser begins a threat, or an answer to one, and counts both. It also tells when there are no drones to
/// begin a building with.
/// </summary>
public sealed class BuildingMonitor
{
    private readonly ICruiser _cruiser;
    private readonly ICruiserBuildingMonitor _buildings;

    public BuildingMonitor(ICruiser cruiser)
    {
        _cruiser = cruiser;
        _buildings = cruiser.BuildingMonitor;
        _buildings.BuildingStarted += OnBuildingStarted;
        _buildings.BuildingDestroyed += (_, e) => BuildingLost?.Invoke(this, GetRole(e.DestroyedBuilding));
    }

    public event EventHandler? AirFactoryStarted;

    public event EventHandler? NavalFactoryStarted;

    public event EventHandler? OffensiveStarted;

    public event EventHandler? AirDefensiveStarted;

    /// <summary>For a mortar too.</summary>
    public event EventHandler? ShipDefensiveStarted;

    public event EventHandler? ShieldStarted;

    public event Action<BuildingMonitor, BuildingRole>? BuildingLost;

    public event EventHandler? OrderHasToWait;

    public event EventHandler? WaitingOrderSettled;

    /// <summary>Calls once, when a waiting order gets drones or is shot down.</summary>
    public static void CallWhenSettled(IBuilding order, Action action)
    {
        order.DroneNumChanged += OnDronesCame;
        order.Destroyed += OnDestroyed;

        void OnDronesCame(object? _, DroneNumChangedEventArgs drones) => Settle();

        void OnDestroyed(object? _, DestroyedEventArgs destruction) => Settle();

        void Settle()
        {
            order.DroneNumChanged -= OnDronesCame;
            order.Destroyed -= OnDestroyed;
            action();
        }
    }

    /// <summary>Those under construction count too.</summary>
    public int Count(BuildingRole role) => _buildings.AliveBuildings.Count(building => GetRole(building) == role);

    /// <summary>
    /// The latest order that waits for drones, if no other building gets any. A defence comes before all else. What takes
    /// more drones than there are doesn't count: no call would bring them.
    /// </summary>
    public IBuilding? FindStalledOrder()
    {
        IBuilding? stalled = null;
        foreach (IBuilding building in _buildings.AliveBuildings)
        {
            if (building.BuildableState == BuildableState.Completed)
                continue;

            if (building.DroneConsumer is not { NumOfDrones: 0 })
                return null;

            if (building.NumOfDronesRequired <= _cruiser.Status.NumOfDrones.Value
                && (stalled?.Category != BuildingCategory.Defence || building.Category == BuildingCategory.Defence))
                stalled = building;
        }

        return stalled;
    }

    private BuildingRole GetRole(IBuilding building) => (building, building.Category, building.SlotSpecification.BuildingFunction) switch
    {
        (IFactory { UnitCategory: UnitCategory.Aircraft }, _, _) => BuildingRole.AirFactory,
        (IFactory { UnitCategory: UnitCategory.Naval }, _, _) => BuildingRole.NavalFactory,
        (_, BuildingCategory.Offence, _) => BuildingRole.Offence,
        (_, not BuildingCategory.Defence, BuildingFunction.Shield) => BuildingRole.Shield,
        (_, BuildingCategory.Defence, BuildingFunction.AntiAir) => BuildingRole.AirDefence,
        (_, BuildingCategory.Defence, BuildingFunction.AntiShip) when building.PrefabName != StaticPrefabKeys.Buildings.Mortar.PrefabName =>
            BuildingRole.ShipDefence,
        (_, BuildingCategory.Defence, BuildingFunction.AntiShip) when IsForward(building) => BuildingRole.Mortar,
        _ => BuildingRole.None,
    };

    private bool IsForward(IBuilding building) =>
        building.Position.X > _cruiser.Position.X == (_cruiser.Direction == Direction.Right);

    private EventHandler? GetStarted(BuildingRole role) => role switch
    {
        BuildingRole.None => null,
        BuildingRole.AirFactory => AirFactoryStarted,
        BuildingRole.NavalFactory => NavalFactoryStarted,
        BuildingRole.Offence => OffensiveStarted,
        BuildingRole.AirDefence => AirDefensiveStarted,
        BuildingRole.ShipDefence or BuildingRole.Mortar => ShipDefensiveStarted,
        BuildingRole.Shield => ShieldStarted,
        _ => throw new ArgumentOutOfRangeException(nameof(role), role, null),
    };

    private void OnBuildingStarted(object? sender, BuildingStartedEventArgs e)
    {
        IBuilding building = e.StartedBuilding;
        GetStarted(GetRole(building))?.Invoke(this, EventArgs.Empty);
        if (building.DroneConsumer is not { NumOfDrones: 0 })
            return;

        OrderHasToWait?.Invoke(this, EventArgs.Empty);
        CallWhenSettled(building, () => WaitingOrderSettled?.Invoke(this, EventArgs.Empty));
    }
}

/// <summary>
/// Tells when one of a cruiser's factories is ready, when it is given work, when that is paused and when it is lost. It
/// serves the hints; the opponent has one of its own.
/// </summary>
public sealed class FactoryMonitor
{
    public FactoryMonitor(ICruiserBuildingMonitor buildingMonitor) => buildingMonitor.BuildingCompleted += OnBuildingCompleted;

    public event EventHandler? FactoryCompleted;

    public event EventHandler? UnitChosen;

    /// <summary>Not when a factory waits for room.</summary>
    public event EventHandler? UnitPaused;

    public event EventHandler? FactoryLost;

    private void OnBuildingCompleted(object? sender, BuildingCompletedEventArgs e)
    {
        if (e.CompletedBuilding is not IFactory factory)
            return;

        FactoryCompleted?.Invoke(this, EventArgs.Empty);
        factory.NewUnitChosen += OnNewUnitChosen;
        factory.IsUnitPaused.ValueChanged += (_, _) => OnPauseChanged(factory);
        factory.Destroyed += OnFactoryDestroyed;
    }

    private void OnNewUnitChosen(object? sender, EventArgs e) => UnitChosen?.Invoke(this, EventArgs.Empty);

    private void OnPauseChanged(IFactory factory)
    {
        if (factory is { IsUnitPaused.Value: true, UnitUnderConstruction: not null })
            UnitPaused?.Invoke(this, EventArgs.Empty);
    }

    private void OnFactoryDestroyed(object? sender, DestroyedEventArgs e)
    {
        IFactory factory = (IFactory)e.DestroyedTarget;
        factory.NewUnitChosen -= OnNewUnitChosen;
        factory.Destroyed -= OnFactoryDestroyed;
        FactoryLost?.Invoke(this, EventArgs.Empty);
    }
}
