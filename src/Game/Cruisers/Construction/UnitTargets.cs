using Ironwake.Buildables;
using Ironwake.Buildables.Units;
using Ironwake.Targets.TargetDetectors;

namespace Ironwake.Cruisers.Construction;

/// <summary>Keeps a cruiser's ships and aircraft apart for those that look for targets in every step.</summary>
public sealed class UnitTargets : IUnitTargets
{
    private readonly TargetList _ships = [];
    private readonly TargetList _aircraft = [];
    private readonly TargetList _shipsAndAircraft = [];

    public UnitTargets(ICruiserUnitMonitor unitMonitor)
    {
        unitMonitor.UnitStarted += OnUnitStarted;
        unitMonitor.UnitDestroyed += OnUnitDestroyed;
    }

    public TargetList Ships => _ships;

    public TargetList Aircraft => _aircraft;

    public TargetList ShipsAndAircraft => _shipsAndAircraft;

    private void OnUnitStarted(object? sender, UnitStartedEventArgs e)
    {
        if (FindListFor(e.StartedUnit) is { } targets && !targets.Contains(e.StartedUnit))
        {
            targets.Add(e.StartedUnit);
            _shipsAndAircraft.Add(e.StartedUnit);
        }
    }

    private void OnUnitDestroyed(object? sender, UnitDestroyedEventArgs e)
    {
        FindListFor(e.DestroyedUnit)?.Remove(e.DestroyedUnit);
        _shipsAndAircraft.Remove(e.DestroyedUnit);
    }

    private TargetList? FindListFor(IUnit unit) => unit.TargetType switch
    {
        TargetType.Aircraft => _aircraft,
        TargetType.Ships => _ships,
        _ => null,
    };
}
