using Ironwake.Buildables;
using Ironwake.Buildables.Units;
using Ironwake.Cruisers;
using Ironwake.Cruisers.Construction;

namespace Ironwake.Targets.TargetFinders;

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
