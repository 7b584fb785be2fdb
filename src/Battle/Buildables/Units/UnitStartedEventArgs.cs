namespace Ironwake.Buildables.Units;

/// <summary>Says whose construction has begun.</summary>
public sealed class UnitStartedEventArgs(IUnit startedUnit) : EventArgs
{
    public IUnit StartedUnit { get; } = startedUnit;
}
