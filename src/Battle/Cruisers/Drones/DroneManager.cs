using System.Collections.ObjectModel;
using Ironwake.Engine;

namespace Ironwake.Cruisers.Drones;

/// <summary>
/// Shares a cruiser's drones out among all its work. The first consumer in the list has the highest priority.
/// Consumers report their new numbers while the sharing is still under way.
/// </summary>
public sealed class DroneManager
{
    private readonly ObservableCollection<IDroneConsumer> _droneConsumers = [];
    private int _numOfDrones;

    public DroneManager()
    {
        DroneConsumers = new ReadOnlyObservableCollection<IDroneConsumer>(_droneConsumers);
    }

    public event EventHandler<DroneNumChangedEventArgs>? DroneNumChanged;

    public ReadOnlyObservableCollection<IDroneConsumer> DroneConsumers { get; }

    /// <summary>The drones of the cruiser, at work or not.</summary>
    public int NumOfDrones
    {
        get => _numOfDrones;
        set
        {
            if (value == _numOfDrones)
                return;

            if (_droneConsumers.Count != 0)
                ShareChange(value - _numOfDrones);
            _numOfDrones = value;
            DroneNumChanged?.Invoke(this, new DroneNumChangedEventArgs(value));
        }
    }

    public bool CanSupportDroneConsumer(int numOfDronesRequired) => NumOfDrones >= numOfDronesRequired;

    public bool HasDroneConsumer(IDroneConsumer droneConsumer) => _droneConsumers.Contains(droneConsumer);

    /// <summary>Takes in new work, which begins at once if it is alone or if the focused work can spare the drones.</summary>
    public void AddDroneConsumer(IDroneConsumer consumerToAdd)
    {
        bool canFocusedConsumerSpareThem = GetFocusedConsumer()?.NumOfSpareDrones >= consumerToAdd.NumOfDronesRequired
            && _droneConsumers.All(consumer => consumer.State != DroneConsumerState.Idle);
        _droneConsumers.Add(consumerToAdd);
        if (!CanSupportDroneConsumer(consumerToAdd.NumOfDronesRequired))
            return;

        if (canFocusedConsumerSpareThem || _droneConsumers.All(consumer => consumer.State == DroneConsumerState.Idle))
            ProvideRequiredDrones(consumerToAdd);
    }

    /// <summary>Hands the drones of finished work to the others.</summary>
    public void RemoveDroneConsumer(IDroneConsumer consumerToRemove)
    {
        if (_droneConsumers.Remove(consumerToRemove))
            ShareOutDronesOf(consumerToRemove);
    }

    /// <summary>Moves a consumer on: from waiting to working, to holding every drone, and back to sharing them.</summary>
    public void ToggleDroneConsumerFocus(IDroneConsumer droneConsumer)
    {
        if (!HasDroneConsumer(droneConsumer) || !CanSupportDroneConsumer(droneConsumer.NumOfDronesRequired))
            return;

        switch (droneConsumer.State)
        {
            case DroneConsumerState.Active:
                SetMaxPriority(droneConsumer);
                if (droneConsumer.NumOfDronesRequired != NumOfDrones)
                    AssignAllDronesToConsumer(droneConsumer);
                break;

            case DroneConsumerState.Focused:
            case DroneConsumerState.AllFocused:
                if (droneConsumer.NumOfDrones < NumOfDrones)
                    AssignAllDronesToConsumer(droneConsumer);
                else
                    Unfocus(droneConsumer);
                break;

            case DroneConsumerState.Idle:
                SetMaxPriority(droneConsumer);
                ProvideRequiredDrones(droneConsumer);
                break;

            default:
                throw new InvalidOperationException($"Unknown state of a drone consumer: {droneConsumer.State}");
        }
    }

    /// <summary>Drops the work whose owner has vanished without releasing its drones.</summary>
    public void CleanupDestroyedConsumers()
    {
        while (_droneConsumers.LastOrDefault(consumer => !consumer.Exists()) is { } lostConsumer)
        {
            _droneConsumers.Remove(lostConsumer);
            ShareOutDronesOf(lostConsumer);
        }
    }

    private void ShareChange(int numOfNewDrones)
    {
        if (numOfNewDrones > 0)
        {
            AssignSpareDrones(numOfNewDrones);
            return;
        }
        int numOfLostDrones = -numOfNewDrones;
        int numOfExcessDrones = FreeUpDrones(numOfLostDrones) - numOfLostDrones;
        if (numOfExcessDrones > 0)
            AssignSpareDrones(numOfExcessDrones);
    }

    private void ShareOutDronesOf(IDroneConsumer formerConsumer)
    {
        if (formerConsumer.NumOfDrones == 0)
            return;

        if (_droneConsumers.Count != 0)
            AssignSpareDrones(formerConsumer.NumOfDrones);
        formerConsumer.NumOfDrones = 0;
    }

    private void ProvideRequiredDrones(IDroneConsumer droneConsumer)
    {
        int numOfFreedDrones = FreeUpDrones(droneConsumer.NumOfDronesRequired);
        droneConsumer.NumOfDrones = droneConsumer.NumOfDronesRequired;
        AssignSpareDrones(numOfFreedDrones - droneConsumer.NumOfDrones);
    }

    private void AssignAllDronesToConsumer(IDroneConsumer droneConsumer) =>
        droneConsumer.NumOfDrones = FreeUpDrones(NumOfDrones);

    private void Unfocus(IDroneConsumer droneConsumer)
    {
        int numOfSpareDrones = droneConsumer.NumOfSpareDrones;
        droneConsumer.NumOfDrones = droneConsumer.NumOfDronesRequired;
        AssignSpareDrones(numOfSpareDrones);
    }

    /// <summary>
    /// Takes drones from the focused consumer, then from all others, the last in line first.
    /// Returns how many are free for the caller: fewer than asked for only when no consumer has any left.
    /// </summary>
    private int FreeUpDrones(int minDronesToFree)
    {
        int numOfFreeDrones = FindSpareDrones();
        if (numOfFreeDrones >= minDronesToFree)
            return numOfFreeDrones;

        if (GetFocusedConsumer() is { } focusedConsumer)
        {
            if (focusedConsumer.NumOfSpareDrones > minDronesToFree)
            {
                focusedConsumer.NumOfDrones -= minDronesToFree;
                return minDronesToFree;
            }
            // Drones that were spare before stay so, for the next who asks.
            numOfFreeDrones = focusedConsumer.NumOfSpareDrones;
            focusedConsumer.NumOfDrones = focusedConsumer.NumOfDronesRequired;
        }

        for (int i = _droneConsumers.Count - 1; i >= 0 && numOfFreeDrones < minDronesToFree; i--)
        {
            numOfFreeDrones += _droneConsumers[i].NumOfDrones;
            _droneConsumers[i].NumOfDrones = 0;
        }
        return numOfFreeDrones;
    }

    private int FindSpareDrones() => NumOfDrones - _droneConsumers.Sum(consumer => consumer.NumOfDrones);

    private void AssignSpareDrones(int numOfSpareDrones)
    {
        if (GetFocusedConsumer() is { } focusedConsumer)
        {
            focusedConsumer.NumOfDrones += numOfSpareDrones;
            return;
        }
        int numOfDronesLeft = MakeConsumersActive(numOfSpareDrones);
        if (numOfDronesLeft != 0)
            AssignToHighestPriorityNonIdleConsumer(numOfDronesLeft);
    }

    /// <summary>Puts idle consumers to work, in order, as far as the drones go. Returns the drones left over.</summary>
    private int MakeConsumersActive(int numOfSpareDrones)
    {
        for (int i = 0; i < _droneConsumers.Count && numOfSpareDrones != 0; i++)
        {
            IDroneConsumer droneConsumer = _droneConsumers[i];
            if (droneConsumer.State == DroneConsumerState.Idle && droneConsumer.NumOfDronesRequired <= numOfSpareDrones)
            {
                droneConsumer.NumOfDrones = droneConsumer.NumOfDronesRequired;
                numOfSpareDrones -= droneConsumer.NumOfDronesRequired;
            }
        }
        return numOfSpareDrones;
    }

    private void AssignToHighestPriorityNonIdleConsumer(int numOfSpareDrones)
    {
        IDroneConsumer? droneConsumer = _droneConsumers.FirstOrDefault(consumer => consumer.State != DroneConsumerState.Idle);
        if (droneConsumer == null)
            return;

        if (droneConsumer.State == DroneConsumerState.Active)
            SetMaxPriority(droneConsumer);
        droneConsumer.NumOfDrones += numOfSpareDrones;
    }

    private void SetMaxPriority(IDroneConsumer droneConsumer)
    {
        if (_droneConsumers[0] == droneConsumer)
            return;

        _droneConsumers.Remove(droneConsumer);
        _droneConsumers.Insert(0, droneConsumer);
    }

    /// <summary>The first consumer, if it has more than it needs but not every drone.</summary>
    private IDroneConsumer? GetFocusedConsumer() =>
        _droneConsumers.FirstOrDefault() is { State: DroneConsumerState.Focused } focusedConsumer ? focusedConsumer : null;
}

/// <summary>Says how many drones there are now.</summary>
public sealed class DroneNumChangedEventArgs(int newNumOfDrones) : EventArgs
{
    public int NewNumOfDrones { get; } = newNumOfDrones;
}
