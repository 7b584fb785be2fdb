using Ironwake.Buildables;
using Ironwake.Buildables.Units;

namespace Ironwake.Cruisers.Construction;

/// <summary>Keeps a cruiser's ships and aircraft apart for those that look for targets in every step.</summary>
public sealed class UnitTargets : IUnitTargets
{
    private readonly List<ITarget> _ships = [];
    private readonly List<ITarget> _aircraft = [];
    private readonly List<ITarget> _shipsAndAircraft = [];

    public UnitTargets(ICruiserUnitMonitor unitMonitor)
    {
        unitMonitor.UnitStarted += OnUnitStarted;
        unitMonitor.UnitDestroyed += OnUnitDestroyed;
    }

    public IReadOnlyList<ITarget> Ships => _ships;

    public IReadOnlyList<ITarget> Aircraft => _aircraft;

    public IReadOnlyList<ITarget> ShipsAndAircraft => _shipsAndAircraft;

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

    private List<ITarget>? FindListFor(IUnit unit) => unit.TargetType switch
    {
        TargetType.Aircraft => _aircraft,
        TargetType.Ships => _ships,
        _ => null,
    };
}
