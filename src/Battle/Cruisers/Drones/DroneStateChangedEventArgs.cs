namespace Ironwake.Cruisers.Drones;

/// <summary>Says how well a consumer was and is served.</summary>
public sealed class DroneStateChangedEventArgs(DroneConsumerState oldState, DroneConsumerState newState) : EventArgs
{
    public DroneConsumerState OldState { get; } = oldState;

    public DroneConsumerState NewState { get; } = newState;
}
