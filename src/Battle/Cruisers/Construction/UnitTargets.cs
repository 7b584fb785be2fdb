/*
 * Sorts a cruiser's units into target lists as its unit monitor reports them started or destroyed.
 * The list objects stay the same throughout, so a reader can hold on to one and see later changes.
 * Units that are neither ships nor aircraft appear in none of them.
 */
using Ironwake.Buildables;
using Ironwake.Buildables.Units;
using Ironwake.Targets.TargetDetectors;

namespace Ironwake.Cruisers.Construction;

/// <summary>Keeps a cruiser's living ships and aircraft apart for those that look for targets in every step.</summary>
public sealed class UnitTargets
{
    public UnitTargets(ICruiserUnitMonitor unitMonitor)
    {
        unitMonitor.UnitStarted += OnUnitStarted;
        unitMonitor.UnitDestroyed += OnUnitDestroyed;
    }

    public TargetList Ships { get; } = [];

    public TargetList Aircraft { get; } = [];

    public TargetList ShipsAndAircraft { get; } = [];

    private void OnUnitStarted(object? sender, UnitStartedEventArgs e)
    {
        // Checking one list is enough, because a unit is added to its own list and to the combined
        // one together.
        if (FindListFor(e.StartedUnit) is { } targets && !targets.Contains(e.StartedUnit))
        {
            targets.Add(e.StartedUnit);
            ShipsAndAircraft.Add(e.StartedUnit);
        }
    }

    private void OnUnitDestroyed(object? sender, UnitDestroyedEventArgs e)
    {
        FindListFor(e.DestroyedUnit)?.Remove(e.DestroyedUnit);
        ShipsAndAircraft.Remove(e.DestroyedUnit);
    }

    private TargetList? FindListFor(IUnit unit) => unit.TargetType switch
    {
        TargetType.Aircraft => Aircraft,
        TargetType.Ships => Ships,
        _ => null,
    };
}
