using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Units;
using Ironwake.Cruisers;
using Ironwake.Cruisers.Construction;
using Ironwake.Utils;

namespace Ironwake.Targets.TargetFinders;

/// <summary>
/// Finds the enemy's buildings once they are half built and can be hurt, and the enemy cruiser when its owner says so.
/// </summary>
public sealed class GlobalTargetFinder : TargetFinder
{
    /// <summary>From this build progress on a building is worth a shot.</summary>
    private const float BUILD_PROGRESS_CONSIDERED_TARGET = 0.5f;

    private readonly ICruiser _enemyCruiser;
    private readonly HashSet<IBuildable> _buildings = [];

    public GlobalTargetFinder(ICruiser enemyCruiser)
    {
        _enemyCruiser = enemyCruiser;
        _enemyCruiser.BuildingStarted += OnBuildingStarted;
        _enemyCruiser.Destroyed += OnCruiserDestroyed;
    }

    public void EmitCruiserAsGlobalTarget() => ReportFound(_enemyCruiser);

    public override void DisposeManagedState()
    {
        _enemyCruiser.BuildingStarted -= OnBuildingStarted;
        _enemyCruiser.Destroyed -= OnCruiserDestroyed;
        foreach (IBuildable building in _buildings)
            StopWatching(building);
        _buildings.Clear();
    }

    public override string ToString() => $"{base.ToString()}  Faction: {Helper.GetOppositeFaction(_enemyCruiser.Faction)}";

    private void OnBuildingStarted(object? sender, BuildingStartedEventArgs e)
    {
        IBuilding building = e.StartedBuilding;
        if (!_buildings.Add(building))
            return;

        building.BuildableProgress += OnBuildableProgress;
        building.CompletedBuildable += OnCompleted;
        building.Destroyed += OnBuildingDestroyed;
    }

    private void OnBuildableProgress(object? sender, BuildProgressEventArgs e)
    {
        if (e.Buildable.BuildProgress >= BUILD_PROGRESS_CONSIDERED_TARGET && !e.Buildable.IsBuildingImmune)
            Report(e.Buildable);
    }

    private void OnCompleted(object? sender, EventArgs e) => Report((IBuildable)sender!);

    private void Report(IBuildable building)
    {
        building.BuildableProgress -= OnBuildableProgress;
        building.CompletedBuildable -= OnCompleted;
        ReportFound(building);
    }

    private void OnBuildingDestroyed(object? sender, DestroyedEventArgs e)
    {
        if (e.DestroyedTarget is IBuildable building && _buildings.Remove(building))
            StopWatching(building);
        ReportLost(e.DestroyedTarget);
    }

    private void OnCruiserDestroyed(object? sender, DestroyedEventArgs e) => ReportLost(_enemyCruiser);

    private void StopWatching(IBuildable building)
    {
        building.BuildableProgress -= OnBuildableProgress;
        building.CompletedBuildable -= OnCompleted;
        building.Destroyed -= OnBuildingDestroyed;
    }
}

/// <summary>Finds all ships of the enemy, wherever they are and from the start of their construction.</summary>
public sealed class GauntletEnemyShipTargetFinder : TargetFinder
{
    private readonly ICruiserUnitMonitor _unitMonitor;

    public GauntletEnemyShipTargetFinder(ICruiser enemyCruiser)
    {
        _unitMonitor = enemyCruiser.UnitMonitor;
        _unitMonitor.UnitStarted += OnUnitStarted;
        _unitMonitor.UnitDestroyed += OnUnitDestroyed;
    }

    /// <summary>Reports the ships that were there before the finder. Call it once somebody listens.</summary>
    public void EmitAliveShips()
    {
        foreach (IUnit unit in _unitMonitor.AliveUnits)
            ReportIfShip(unit);
    }

    public override void DisposeManagedState()
    {
        _unitMonitor.UnitStarted -= OnUnitStarted;
        _unitMonitor.UnitDestroyed -= OnUnitDestroyed;
    }

    private void OnUnitStarted(object? sender, UnitStartedEventArgs e) => ReportIfShip(e.StartedUnit);

    private void OnUnitDestroyed(object? sender, UnitDestroyedEventArgs e) => ReportLost(e.DestroyedUnit);

    private void ReportIfShip(IUnit unit)
    {
        if (unit.TargetType == TargetType.Ships)
            ReportFound(unit);
    }
}
