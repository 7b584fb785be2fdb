using Ironwake.Utils.Properties;

namespace Ironwake.Cruisers.Drones;

/// <summary>One piece of work with the drones that it holds: none, or at least as many as it needs.</summary>
public sealed class DroneConsumer : IDroneConsumer
{
    private readonly DroneManager _droneManager;
    private readonly SettableBroadcastingProperty<int> _drones = new(0);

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

    public IBroadcastingProperty<int> Drones => _drones;

    public int NumOfSpareDrones => _drones.Value - NumOfDronesRequired;

    public DroneConsumerState State { get; private set; } = DroneConsumerState.Idle;

    public int NumOfDrones
    {
        get => _drones.Value;
        set
        {
            if (value < 0 || (value != 0 && value < NumOfDronesRequired))
                throw new ArgumentOutOfRangeException(nameof(value), value, $"The work needs {NumOfDronesRequired} drones or none.");

            if (value == _drones.Value)
                return;

            _drones.Value = value;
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
        if (_drones.Value == _droneManager.NumOfDrones)
            return DroneConsumerState.AllFocused;

        if (_drones.Value > NumOfDronesRequired)
            return DroneConsumerState.Focused;

        return _drones.Value == NumOfDronesRequired ? DroneConsumerState.Active : DroneConsumerState.Idle;
    }
}
