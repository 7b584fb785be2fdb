namespace Ironwake.Buildables.Units;

/// <summary>Says which unit is ready.</summary>
public sealed class UnitCompletedEventArgs(IUnit completedUnit) : EventArgs
{
    public IUnit CompletedUnit { get; } = completedUnit;
}
