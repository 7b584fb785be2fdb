using Ironwake.Utils.Factories;
using Ironwake.Utils.Properties;

namespace Ironwake.Cruisers.Drones;

/// <summary>Work that takes drones: a construction, a repair, a factory.</summary>
public interface IDroneConsumer
{
    event EventHandler<DroneNumChangedEventArgs>? DroneNumChanged;

    event EventHandler<DroneStateChangedEventArgs>? DroneStateChanged;

    int NumOfDrones { get; set; }

    /// <summary><see cref="NumOfDrones"/> for screens.</summary>
    IBroadcastingProperty<int> Drones { get; }

    /// <summary>How many drones it takes to work at all.</summary>
    int NumOfDronesRequired { get; }

    int NumOfSpareDrones { get; }

    DroneConsumerState State { get; }
}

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

/// <summary>How well a consumer is served.</summary>
public enum DroneConsumerState
{
    /// <summary>It has just what it needs.</summary>
    Active = 0,

    /// <summary>It has more than it needs.</summary>
    Focused = 1,

    /// <summary>It has none.</summary>
    Idle = 2,

    /// <summary>It has every drone of the cruiser.</summary>
    AllFocused = 3,
}

/// <summary>Says how well a consumer was and is served.</summary>
public sealed class DroneStateChangedEventArgs(DroneConsumerState oldState, DroneConsumerState newState) : EventArgs
{
    public DroneConsumerState OldState { get; } = oldState;

    public DroneConsumerState NewState { get; } = newState;
}

/// <summary>Where work gets its drones.</summary>
public interface IDroneConsumerProvider
{
    IDroneConsumer RequestDroneConsumer(int numOfDronesRequired);

    void ActivateDroneConsumer(IDroneConsumer droneConsumer);

    void ReleaseDroneConsumer(IDroneConsumer droneConsumer);
}

/// <summary>Lets work join and leave the sharing of a cruiser's drones. A device that doesn't simulate shares none out.</summary>
public sealed class DroneConsumerProvider(DroneManager droneManager) : IDroneConsumerProvider
{
    /// <summary>A consumer that gets no drones before it is activated.</summary>
    public IDroneConsumer RequestDroneConsumer(int numOfDronesRequired) => new DroneConsumer(numOfDronesRequired, droneManager);

    public void ActivateDroneConsumer(IDroneConsumer droneConsumer)
    {
        if (FactoryProvider.Role.IsSimulating && !droneManager.HasDroneConsumer(droneConsumer))
            droneManager.AddDroneConsumer(droneConsumer);
    }

    public void ReleaseDroneConsumer(IDroneConsumer droneConsumer)
    {
        if (droneManager.HasDroneConsumer(droneConsumer))
            droneManager.RemoveDroneConsumer(droneConsumer);
    }
}
