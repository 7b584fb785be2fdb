using Ironwake.Buildables;
using Ironwake.Effects;
using Ironwake.Effects.ParticleSystems;

namespace Ironwake.Cruisers.Drones.Feedback;

/// <summary>Shows as many drones at the work as it has.</summary>
public sealed class DroneFeedback : IDroneFeedback
{
    private readonly DroneConsumerInfo _droneConsumerInfo;
    private readonly SpawnPositionFinder _spawnPositionFinder;
    private readonly IDroneFactory _droneFactory;
    private readonly Faction _faction;
    private readonly Stack<IDroneController> _drones = new();

    public DroneFeedback(
        DroneConsumerInfo droneConsumerInfo, SpawnPositionFinder spawnPositionFinder, IDroneFactory droneFactory, Faction faction)
    {
        _droneConsumerInfo = droneConsumerInfo;
        _spawnPositionFinder = spawnPositionFinder;
        _droneFactory = droneFactory;
        _faction = faction;
        DroneConsumer.DroneNumChanged += OnDroneNumChanged;
        ShowDrones(DroneConsumer.NumOfDrones);
    }

    public IDroneConsumer DroneConsumer => _droneConsumerInfo.DroneConsumer;

    public void DisposeManagedState()
    {
        DroneConsumer.DroneNumChanged -= OnDroneNumChanged;
        ShowDrones(0);
    }

    private void OnDroneNumChanged(object? sender, DroneNumChangedEventArgs e) => ShowDrones(e.NewNumOfDrones);

    private void ShowDrones(int numOfDrones)
    {
        while (_drones.Count < numOfDrones)
        {
            IDroneController drone = _droneFactory.CreateItem();
            drone.Activate(new DroneActivationArgs(
                _spawnPositionFinder.FindSpawnPosition(_droneConsumerInfo), _faction, _droneConsumerInfo.SourceTransform));
            _drones.Push(drone);
        }
        while (_drones.Count > numOfDrones)
            _drones.Pop().Deactivate();
    }
}
