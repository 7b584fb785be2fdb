namespace Ironwake.Cruisers.Drones;

/// <summary>One piece of work with the drones that it holds: none, or at least as many as it needs.</summary>
public sealed class DroneConsumer : IDroneConsumer
{
    private readonly DroneManager _droneManager;
    private int _numOfDrones;

    public DroneConsumer(int numOfDronesRequired, DroneManager droneManager)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(numOfDronesRequired);
        NumOfDronesRequired = numOfDronesRequired;
        _droneManager = droneManager;
    }

    public event EventHandler<DroneNumChangedEventArgs>? DroneNumChanged;

    /// <summary>Raised just before <see cref="State"/> changes.</summary>
    public event EventHandler<DroneStateChangedEventArgs>? DroneStateChanged;

    public int NumOfDronesRequired { get; }

    public int NumOfSpareDrones => _numOfDrones - NumOfDronesRequired;

    public DroneConsumerState State { get; private set; } = DroneConsumerState.Idle;

    public int NumOfDrones
    {
        get => _numOfDrones;
        set
        {
            if (value < 0 || (value != 0 && value < NumOfDronesRequired))
                throw new ArgumentOutOfRangeException(nameof(value), value, $"The work needs {NumOfDronesRequired} drones or none.");

            if (value == _numOfDrones)
                return;

            _numOfDrones = value;
            DroneNumChanged?.Invoke(this, new DroneNumChangedEventArgs(value));
            UpdateState();
        }
    }

    private void UpdateState()
    {
        DroneConsumerState newState = FindDroneState();
        if (newState == State)
            return;

        DroneStateChanged?.Invoke(this, new DroneStateChangedEventArgs(State, newState));
        State = newState;
    }

    private DroneConsumerState FindDroneState()
    {
        if (_numOfDrones == _droneManager.NumOfDrones)
            return DroneConsumerState.AllFocused;

        if (_numOfDrones > NumOfDronesRequired)
            return DroneConsumerState.Focused;

        return _numOfDrones == NumOfDronesRequired ? DroneConsumerState.Active : DroneConsumerState.Idle;
    }
}
