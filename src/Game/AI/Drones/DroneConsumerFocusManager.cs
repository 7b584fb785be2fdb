using Ironwake.AI.Drones.BuildingMonitors;
using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Buildings.Factories;
using Ironwake.Buildables.Units;
using Ironwake.Cruisers;
using Ironwake.Cruisers.Construction;
using Ironwake.Cruisers.Drones;
using Ironwake.Utils;
using Ironwake.Utils.Factories;

namespace Ironwake.AI.Drones;

/// <summary>
/// Presses the opponent's focus button: for a new factory's first unit, later for the buildings that the factories starve,
/// and for what only repairs hold up. Pauses a factory that has no room.
/// </summary>
public sealed class DroneConsumerFocusManager : IManagedDisposable
{
    private const float TurnWithoutRoomInS = 15;

    private readonly ResponsiveStrategy _strategy;
    private readonly ICruiserBuildingMonitor _aiBuildingMonitor;
    private readonly DroneManager _droneManager;
    private readonly DroneConsumerFocusHelper _focusHelper;
    private readonly List<IFactory> _completedFactories = [];

    public DroneConsumerFocusManager(ResponsiveStrategy strategy, ICruiserController aiCruiser, DroneConsumerFocusHelper focusHelper)
    {
        _strategy = strategy;
        _aiBuildingMonitor = aiCruiser.BuildingMonitor;
        _droneManager = aiCruiser.DroneManager;
        _focusHelper = focusHelper;
        _aiBuildingMonitor.BuildingStarted += OnBuildingStarted;
        _aiBuildingMonitor.BuildingCompleted += OnBuildingCompleted;
    }

    public void DisposeManagedState()
    {
        _aiBuildingMonitor.BuildingStarted -= OnBuildingStarted;
        _aiBuildingMonitor.BuildingCompleted -= OnBuildingCompleted;
        while (_completedFactories.Count > 0)
            Forget(_completedFactories[^1]);
    }

    private void OnBuildingStarted(object? sender, BuildingStartedEventArgs e)
    {
        if (_strategy.EvaluateWhenBuildingStarted)
            _focusHelper.FocusOnNonFactoryDroneConsumer(_strategy.ForceInProgressBuildingToFocused);

        if (IsHeldUpByRepairsAlone() && e.StartedBuilding.DroneConsumer is { State: DroneConsumerState.Idle } consumer)
            _droneManager.ToggleDroneConsumerFocus(consumer);
    }

    // Under steady fire a repair never ends, and would keep all drones for good.
    private bool IsHeldUpByRepairsAlone() =>
        !_aiBuildingMonitor.AliveBuildings.Any(building => building.DroneConsumer is { State: not DroneConsumerState.Idle });

    private void OnBuildingCompleted(object? sender, BuildingCompletedEventArgs e)
    {
        if (e.CompletedBuilding is not IFactory factory)
            return;

        _completedFactories.Add(factory);
        factory.UnitStarted += OnFirstUnitStarted;
        factory.UnitStarted += OnUnitStarted;
        factory.Destroyed += OnFactoryDestroyed;
        TakeTurns(factory);
    }

    private void OnFirstUnitStarted(object? sender, UnitStartedEventArgs e)
    {
        IFactory factory = (IFactory)sender!;
        factory.UnitStarted -= OnFirstUnitStarted;
        _droneManager.ToggleDroneConsumerFocus(factory.DroneConsumer!);
    }

    private void OnUnitStarted(object? sender, UnitStartedEventArgs e)
    {
        if (_strategy.EvaluateWhenUnitStarted)
            _focusHelper.FocusOnNonFactoryDroneConsumer(_strategy.ForceInProgressBuildingToFocused);
    }

    /// <summary>
    /// A factory may find no room for its next ship as long as the others live. Then it is paused every other turn, or whatever
    /// else waits for drones would never get any. A ship that is only just leaving is gone by the next turn.
    /// </summary>
    private void TakeTurns(IFactory factory, bool wasEmpty = false) => FactoryProvider.DeferrerProvider.Deferrer.Defer(
        () =>
        {
            if (!_completedFactories.Contains(factory))
                return;

            bool isEmpty = factory.UnitUnderConstruction is null;
            if (factory.IsUnitPaused.Value)
                factory.ResumeBuildingUnit();
            else if (wasEmpty && isEmpty)
                factory.PauseBuildingUnit();
            TakeTurns(factory, isEmpty);
        },
        TurnWithoutRoomInS);

    private void OnFactoryDestroyed(object? sender, DestroyedEventArgs e) => Forget((IFactory)e.DestroyedTarget);

    private void Forget(IFactory factory)
    {
        _completedFactories.Remove(factory);
        factory.UnitStarted -= OnFirstUnitStarted;
        factory.UnitStarted -= OnUnitStarted;
        factory.Destroyed -= OnFactoryDestroyed;
    }
}

/// <summary>Takes drones from factories that have had their share, and wakes a building with them.</summary>
public sealed class DroneConsumerFocusHelper(
    DroneManager droneManager, FactoryAnalyzer factoryAnalyzer, AffordableInProgressNonFocusedProvider buildingProvider)
{
    /// <param name="forceInProgressBuildingToFocused">Whether the building gets all drones, not only those that it needs.</param>
    public void FocusOnNonFactoryDroneConsumer(bool forceInProgressBuildingToFocused)
    {
        if (!factoryAnalyzer.AreAnyFactoriesWronglyUsingDrones || buildingProvider.Building?.DroneConsumer is not { } consumer)
            return;

        if (consumer.State == DroneConsumerState.Idle)
            droneManager.ToggleDroneConsumerFocus(consumer);

        if (consumer.State == DroneConsumerState.Active && forceInProgressBuildingToFocused)
            droneManager.ToggleDroneConsumerFocus(consumer);
    }
}

/// <summary>When the opponent looks at its drones, and how far it goes to get a building done.</summary>
public sealed record ResponsiveStrategy(
    bool EvaluateWhenBuildingStarted = true, bool EvaluateWhenUnitStarted = true, bool ForceInProgressBuildingToFocused = false);
