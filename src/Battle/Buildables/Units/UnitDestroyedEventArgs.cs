namespace Ironwake.Buildables.Units;

/// <summary>Says which unit has been lost.</summary>
public sealed class UnitDestroyedEventArgs(IUnit destroyedUnit) : EventArgs
{
    public IUnit DestroyedUnit { get; } = destroyedUnit;
}
