using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Buildings.Factories;
using Ironwake.Buildables.Units;
using Ironwake.Cruisers;
using Ironwake.Cruisers.Slots;
using Ironwake.Utils;
using Ironwake.Utils.Threading;

namespace Ironwake.AI.FactoryManagers;

/// <summary>
/// Keeps the factories of one kind at work on the chosen unit, and on others while there is no room for that. A unit that is
/// begun is finished first, unless the cruiser has lost the drones for it and doesn't get them back. While raiders lie before a
/// factory and shoot down what it begins, its drones have better things to do.
/// </summary>
public sealed class FactoryManager : IManagedDisposable
{
    private const float PatienceWithoutDronesInS = 30;

    /// <summary>By then any ship is out of the next one's way, unless it lies still.</summary>
    private const float PatienceWithoutRoomInS = 15;

    private readonly List<IFactory> _factories = [];
    private readonly UnitCategory _factoryUnitCategory;
    private readonly ICruiserController _friendlyCruiser;
    private readonly UnitChooser _unitChooser;
    private readonly IDeferrer _deferrer;

    public FactoryManager(UnitCategory factoryUnitCategory, ICruiserController friendlyCruiser, UnitChooser unitChooser, IDeferrer deferrer)
    {
        _factoryUnitCategory = factoryUnitCategory;
        _friendlyCruiser = friendlyCruiser;
        _unitChooser = unitChooser;
        _deferrer = deferrer;
        _friendlyCruiser.BuildingStarted += OnBuildingStarted;
        _unitChooser.ChosenUnitChanged += OnChosenUnitChanged;
    }

    public void DisposeManagedState()
    {
        _friendlyCruiser.BuildingStarted -= OnBuildingStarted;
        _unitChooser.ChosenUnitChanged -= OnChosenUnitChanged;
        while (_factories.Count > 0)
            Forget(_factories[^1]);
    }

    private void OnBuildingStarted(object? sender, BuildingStartedEventArgs e)
    {
        if (e.StartedBuilding is not IFactory factory || factory.UnitCategory != _factoryUnitCategory)
            return;

        _factories.Add(factory);
        factory.CompletedBuildable += OnFactoryCompleted;
        factory.UnitCompleted += OnUnitCompleted;
        factory.UnitUnderConstructionDestroyed += OnUnfinishedUnitDestroyed;
        factory.Destroyed += OnFactoryDestroyed;
    }

    private void OnFactoryCompleted(object? sender, EventArgs e) => OrderChosenUnit((IFactory)sender!);

    private void OnUnitCompleted(object? sender, UnitCompletedEventArgs e)
    {
        _unitChooser.OnUnitBuilt();
        OrderChosenUnit((IFactory)sender!);
    }

    private void OnUnfinishedUnitDestroyed(object? sender, EventArgs e)
    {
        IFactory factory = (IFactory)sender!;
        bool hasEndedItsWork = factory.DroneConsumer is null;
        if (hasEndedItsWork)
            return;

        factory.PauseBuildingUnit();
        _deferrer.Defer(factory.ResumeBuildingUnit, Slot.TimeUnderFireInS);
    }

    private void OnChosenUnitChanged(object? sender, EventArgs e)
    {
        foreach (IFactory factory in _factories)
        {
            if (factory is { BuildableState: BuildableState.Completed, UnitWrapper: null })
                OrderChosenUnit(factory);
            else if (LacksDrones(factory))
                _deferrer.Defer(() => GiveUpUnit(factory), PatienceWithoutDronesInS);
        }
    }

    private void GiveUpUnit(IFactory factory)
    {
        if (_factories.Contains(factory) && LacksDrones(factory))
            OrderChosenUnit(factory);
    }

    private bool LacksDrones(IFactory factory) =>
        factory.UnitWrapper is { } unit && !_friendlyCruiser.DroneManager.CanSupportDroneConsumer(unit.Buildable.NumOfDronesRequired);

    private void OrderChosenUnit(IFactory factory)
    {
        factory.StartBuildingUnit(_unitChooser.ChosenUnit);
        AwaitRoom(factory);
    }

    /// <summary>Ships that lie before a factory to shoot may leave no room for the chosen one as long as they live.</summary>
    private void AwaitRoom(IFactory factory) => _deferrer.Defer(
        () =>
        {
            if (factory is not { UnitWrapper: { } unit, UnitUnderConstruction: null } || factory.CanBegin(unit.Buildable))
                return;

            if (_unitChooser.FindStopgap(factory) is { } stopgap)
                factory.StartBuildingUnit(stopgap);
            AwaitRoom(factory);
        },
        PatienceWithoutRoomInS);

    private void OnFactoryDestroyed(object? sender, DestroyedEventArgs e) => Forget((IFactory)e.DestroyedTarget);

    private void Forget(IFactory factory)
    {
        _factories.Remove(factory);
        factory.CompletedBuildable -= OnFactoryCompleted;
        factory.UnitCompleted -= OnUnitCompleted;
        factory.UnitUnderConstructionDestroyed -= OnUnfinishedUnitDestroyed;
        factory.Destroyed -= OnFactoryDestroyed;
    }
}
