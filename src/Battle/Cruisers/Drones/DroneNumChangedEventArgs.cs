namespace Ironwake.Cruisers.Drones;

/// <summary>Says how many drones there are now.</summary>
public sealed class DroneNumChangedEventArgs(int newNumOfDrones) : EventArgs
{
    public int NewNumOfDrones { get; } = newNumOfDrones;
}
