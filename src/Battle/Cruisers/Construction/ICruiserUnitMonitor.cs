using Ironwake.Buildables.Units;

namespace Ironwake.Cruisers.Construction;

/// <summary>Knows a cruiser's units, also those still under construction.</summary>
public interface ICruiserUnitMonitor
{
    event EventHandler<UnitStartedEventArgs>? UnitStarted;

    event EventHandler<UnitCompletedEventArgs>? UnitCompleted;

    /// <summary>Raised for every unit that is gone. One that nobody has destroyed still has health.</summary>
    event EventHandler<UnitDestroyedEventArgs>? UnitDestroyed;

    IReadOnlyList<IUnit> AliveUnits { get; }

    /// <summary>Takes in a unit that no factory of the cruiser has made.</summary>
    void RegisterExternalUnit(IUnit unit);
}
