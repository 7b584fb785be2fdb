using Ironwake.Buildables;
using Ironwake.Effects;
using Ironwake.Utils.Fetchers;
using Ironwake.Utils.Properties;

namespace Ironwake.Cruisers.Drones.Feedback;

/// <summary>Knows how many drones of each side are in sight.</summary>
public sealed class DroneMonitor
{
    private readonly Dictionary<Faction, int> _factionToActiveDroneNum = new() { [Faction.Blues] = 0, [Faction.Reds] = 0 };
    private readonly SettableBroadcastingProperty<bool> _leftCruiserHasActiveDrones = new(false);
    private readonly SettableBroadcastingProperty<bool> _rightCruiserHasActiveDrones = new(false);
    private readonly EventHandler _onDroneActivated;
    private readonly EventHandler _onDroneDeactivated;

    public DroneMonitor(IDroneFactory droneFactory)
    {
        _onDroneActivated = OnDroneActivated;
        _onDroneDeactivated = OnDroneDeactivated;
        LeftCruiserHasActiveDrones = new BroadcastingProperty<bool>(_leftCruiserHasActiveDrones);
        RightCruiserHasActiveDrones = new BroadcastingProperty<bool>(_rightCruiserHasActiveDrones);
        droneFactory.DroneCreated += OnDroneCreated;
    }

    public IReadOnlyDictionary<Faction, int> FactionToActiveDroneNum => _factionToActiveDroneNum;

    public IBroadcastingProperty<bool> LeftCruiserHasActiveDrones { get; }

    public IBroadcastingProperty<bool> RightCruiserHasActiveDrones { get; }

    private void OnDroneCreated(object? sender, DroneCreatedEventArgs e)
    {
        e.Drone.Activated += _onDroneActivated;
        e.Drone.Deactivated += _onDroneDeactivated;
    }

    private void OnDroneActivated(object? sender, EventArgs e) => AddToCount(((IDroneController)sender!).Faction, 1);

    private void OnDroneDeactivated(object? sender, EventArgs e)
    {
        // The pool hands the same drone out again, and that is reported again.
        IDroneController drone = (IDroneController)sender!;
        drone.Activated -= _onDroneActivated;
        drone.Deactivated -= _onDroneDeactivated;
        AddToCount(drone.Faction, -1);
    }

    private void AddToCount(Faction faction, int change)
    {
        _factionToActiveDroneNum[faction] += change;
        _leftCruiserHasActiveDrones.Value = _factionToActiveDroneNum[Faction.Blues] != 0;
        _rightCruiserHasActiveDrones.Value = _factionToActiveDroneNum[Faction.Reds] != 0;
    }
}

/// <summary>Where both cruisers get the drones that the player sees.</summary>
public interface IDroneFactory
{
    /// <summary>Raised before a drone is handed out, new or used before.</summary>
    event EventHandler<DroneCreatedEventArgs>? DroneCreated;

    /// <summary>A drone that isn't activated yet.</summary>
    IDroneController CreateItem();
}

/// <summary>Takes the drones of a battle from their pool. The building of this name is among the factories.</summary>
public sealed class DroneFactory : IDroneFactory
{
    public event EventHandler<DroneCreatedEventArgs>? DroneCreated;

    public IDroneController CreateItem()
    {
        DroneController drone = PrefabFactory.GetDrone();
        DroneCreated?.Invoke(this, new DroneCreatedEventArgs(drone));
        return drone;
    }
}

/// <summary>Says which drone is about to come into play.</summary>
public sealed class DroneCreatedEventArgs(IDroneController drone) : EventArgs
{
    public IDroneController Drone { get; } = drone;
}
