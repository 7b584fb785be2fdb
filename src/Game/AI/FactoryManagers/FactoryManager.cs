using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Buildings.Factories;
using Ironwake.Buildables.Units;
using Ironwake.Cruisers;
using Ironwake.Utils;

namespace Ironwake.AI.FactoryManagers;

/// <summary>
/// Keeps the factories of one kind at work on the chosen unit. A unit that is begun is finished first, unless the cruiser has
/// lost the drones for it.
/// </summary>
public sealed class FactoryManager : IManagedDisposable
{
    private readonly List<IFactory> _factories = [];
    private readonly UnitCategory _factoryUnitCategory;
    private readonly ICruiserController _friendlyCruiser;
    private readonly UnitChooser _unitChooser;

    public FactoryManager(UnitCategory factoryUnitCategory, ICruiserController friendlyCruiser, UnitChooser unitChooser)
    {
        _factoryUnitCategory = factoryUnitCategory;
        _friendlyCruiser = friendlyCruiser;
        _unitChooser = unitChooser;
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
        factory.Destroyed += OnFactoryDestroyed;
    }

    private void OnFactoryCompleted(object? sender, EventArgs e) => OrderChosenUnit((IFactory)sender!);

    private void OnUnitCompleted(object? sender, UnitCompletedEventArgs e)
    {
        _unitChooser.OnUnitBuilt();
        OrderChosenUnit((IFactory)sender!);
    }

    private void OnChosenUnitChanged(object? sender, EventArgs e)
    {
        foreach (IFactory factory in _factories)
        {
            if (factory.BuildableState == BuildableState.Completed && !CanGoOn(factory))
                OrderChosenUnit(factory);
        }
    }

    private bool CanGoOn(IFactory factory) =>
        factory.UnitWrapper is { } unit && _friendlyCruiser.DroneManager.CanSupportDroneConsumer(unit.Buildable.NumOfDronesRequired);

    private void OrderChosenUnit(IFactory factory)
    {
        if (_unitChooser.ChosenUnit is { } unit)
            factory.StartBuildingUnit(unit);
        else
            factory.StopBuildingUnit();
    }

    private void OnFactoryDestroyed(object? sender, DestroyedEventArgs e) => Forget((IFactory)e.DestroyedTarget);

    private void Forget(IFactory factory)
    {
        _factories.Remove(factory);
        factory.CompletedBuildable -= OnFactoryCompleted;
        factory.UnitCompleted -= OnUnitCompleted;
        factory.Destroyed -= OnFactoryDestroyed;
    }
}
