using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Effects;
using Ironwake.Engine;
using Ironwake.Utils;

namespace Ironwake.Cruisers.Drones.Feedback;

/// <summary>The drones that the player sees at one piece of work, until it is disposed.</summary>
public interface IDroneFeedback : IManagedDisposable
{
    IDroneConsumer? DroneConsumer { get; }
}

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

/// <summary>For work that happens out of sight.</summary>
public sealed class DummyDroneFeedback : IDroneFeedback
{
    public IDroneConsumer? DroneConsumer => null;

    public void DisposeManagedState() { }
}

/// <summary>Lets a cruiser's drones fly over what is built or repaired.</summary>
public class DroneFeedbackFactory(SpawnPositionFinder spawnPositionFinder, IDroneFactory droneFactory, Faction faction)
{
    /// <param name="position">The middle of the area over which the drones fly.</param>
    /// <param name="sourceTransform">What the drones follow; without one they stay where they appeared.</param>
    public virtual IDroneFeedback CreateFeedback(
        IDroneConsumer droneConsumer, Vector2 position, Vector2 size, Transform? sourceTransform = null) =>
        new DroneFeedback(
            new DroneConsumerInfo(droneConsumer, position, size, sourceTransform), spawnPositionFinder, droneFactory, faction);

    /// <summary>For work inside a building.</summary>
    public IDroneFeedback CreateDummyFeedback() => new DummyDroneFeedback();
}

/// <summary>Work, and where its drones are seen.</summary>
/// <param name="Position">The middle of the area over which they fly.</param>
/// <param name="Size">Its width and height in metres.</param>
/// <param name="SourceTransform">What they follow, if that moves.</param>
public sealed record DroneConsumerInfo(IDroneConsumer DroneConsumer, Vector2 Position, Vector2 Size, Transform? SourceTransform);

/// <summary>Spreads drones over their work, and never below the water.</summary>
public sealed class SpawnPositionFinder(float waterLine)
{
    public Vector2 FindSpawnPosition(DroneConsumerInfo droneConsumerInfo)
    {
        Vector2 lowerLeft = droneConsumerInfo.Position - droneConsumerInfo.Size / 2;
        Vector2 upperRight = droneConsumerInfo.Position + droneConsumerInfo.Size / 2;
        return new Vector2(
            RandomGenerator.Range(lowerLeft.X, upperRight.X),
            RandomGenerator.Range(Math.Max(lowerLeft.Y, waterLine), Math.Max(upperRight.Y, waterLine)));
    }
}
