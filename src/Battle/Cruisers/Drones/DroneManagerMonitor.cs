using System.Collections.Specialized;
using Ironwake.Utils;
using Ironwake.Utils.Threading;

namespace Ironwake.Cruisers.Drones;

/// <summary>Notices new drones, and drones that have nothing to do for a moment or longer.</summary>
public sealed class DroneManagerMonitor : IManagedDisposable
{
    // Work that ends and work that takes its place come one after the other, so idleness is judged a little later.
    private const float IDLE_DRONE_CHECK_DEFERRAL_TIME_IN_S = 0.1f;

    private readonly DroneManager _droneManager;
    private readonly IDeferrer _deferrer;
    private int _previousNumOfDrones;

    public DroneManagerMonitor(DroneManager droneManager, IDeferrer deferrer)
    {
        _droneManager = droneManager;
        _deferrer = deferrer;
        _previousNumOfDrones = droneManager.NumOfDrones;
        _droneManager.DroneNumChanged += OnDroneNumChanged;
        DroneConsumerChanges.CollectionChanged += OnDroneConsumersChanged;
    }

    public event EventHandler? DroneNumIncreased;

    public event EventHandler? IdleDronesStarted;

    public event EventHandler? IdleDronesEnded;

    /// <summary>True while no work has drones, also when there is no work.</summary>
    public bool AreDronesIdle { get; private set; }

    private INotifyCollectionChanged DroneConsumerChanges => _droneManager.DroneConsumers;

    public void DisposeManagedState()
    {
        _droneManager.DroneNumChanged -= OnDroneNumChanged;
        DroneConsumerChanges.CollectionChanged -= OnDroneConsumersChanged;
    }

    private void OnDroneNumChanged(object? sender, DroneNumChangedEventArgs e)
    {
        if (_previousNumOfDrones < e.NewNumOfDrones)
            DroneNumIncreased?.Invoke(this, EventArgs.Empty);
        CheckForIdleDronesSoon();
        _previousNumOfDrones = e.NewNumOfDrones;
    }

    private void OnDroneConsumersChanged(object? sender, NotifyCollectionChangedEventArgs e) => CheckForIdleDronesSoon();

    private void CheckForIdleDronesSoon() => _deferrer.Defer(CheckForIdleDrones, IDLE_DRONE_CHECK_DEFERRAL_TIME_IN_S);

    private void CheckForIdleDrones()
    {
        bool areDronesIdle = _droneManager.DroneConsumers.All(consumer => consumer.State == DroneConsumerState.Idle);
        if (areDronesIdle == AreDronesIdle)
            return;

        AreDronesIdle = areDronesIdle;
        (areDronesIdle ? IdleDronesStarted : IdleDronesEnded)?.Invoke(this, EventArgs.Empty);
    }
}
