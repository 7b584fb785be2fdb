/*
 * Tests that the drones shown at a building site match the number its consumer holds. A
 * DroneFeedbackFactory links the consumer to drones from the Hangar, while a DroneMonitor hears of
 * the same drones through DroneCreated and counts the active ones by faction. That count switches
 * the sound of the left cruiser. The test changes the consumer's number, through the manager or
 * directly, and follows it through drones, count and sound.
 */
using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Cruisers.Drones;
using Ironwake.Cruisers.Drones.Feedback;
using Ironwake.Effects;
using Ironwake.Utils.PlatformAbstractions.Audio;
using NSubstitute;

namespace Ironwake.Tests.Cruisers.Drones;

public sealed class DroneFeedbackTests
{
    private const float WaterLine = -1.4f;

    private readonly Hangar _hangar = new();
    private readonly DroneManager _manager = new() { NumOfDrones = 3 };

    [Fact]
    public void AsManyDronesAreSeenAsWork()
    {
        DroneMonitor monitor = new(_hangar);
        IAudioSource sound = Substitute.For<IAudioSource>();
        _ = new DroneSoundFeedback(monitor.LeftCruiserHasActiveDrones, sound);
        DroneConsumer consumer = new(1, _manager);
        _manager.AddDroneConsumer(consumer);

        // A middle at y -2 and a height of 2 reach from -3 to -1; the water line cuts this to -1.4
        // to -1.
        IDroneFeedback feedback = new DroneFeedbackFactory(new SpawnPositionFinder(WaterLine), _hangar, Faction.Blues)
            .CreateFeedback(consumer, new Vector2(-30, -2), new Vector2(4, 2));
        Assert.Equal(3, monitor.FactionToActiveDroneNum[Faction.Blues]);
        Assert.All(_hangar.Made, drone => Assert.InRange(drone.Position.Y, WaterLine, -1));

        _manager.NumOfDrones = 0;
        Assert.False(monitor.LeftCruiserHasActiveDrones.Value);

        // The same drones come back into play and still count once each.
        consumer.NumOfDrones = 2;
        Assert.Equal(2, monitor.FactionToActiveDroneNum[Faction.Blues]);
        Assert.Equal(3, _hangar.Made.Count);
        Assert.False(monitor.RightCruiserHasActiveDrones.Value);

        // After disposal the feedback no longer follows its consumer, so the three drones set next
        // stay unseen and the sound keeps its two plays, one for each start from zero.
        feedback.DisposeManagedState();
        consumer.NumOfDrones = 3;
        Assert.Equal(0, monitor.FactionToActiveDroneNum[Faction.Blues]);
        sound.Received(2).Play(isSpatial: true, loop: false);
    }

    /// <summary>Hands free drones out again, as the battle's pool does.</summary>
    private sealed class Hangar : IDroneFactory
    {
        public event EventHandler<DroneCreatedEventArgs>? DroneCreated;

        public List<Drone> Made { get; } = [];

        public IDroneController CreateItem()
        {
            // A drone counts as free until it is activated, so a caller that takes two without
            // activating the first gets the same one twice.
            Drone? drone = Made.Find(made => !made.IsActive);
            if (drone is null)
                Made.Add(drone = new Drone());
            // Raised before the caller can activate the drone, so a listener is in time for
            // Activated. It is raised for reused drones too, so a listener may meet the same drone
            // again.
            DroneCreated?.Invoke(this, new DroneCreatedEventArgs(drone));
            return drone;
        }
    }

    private sealed class Drone : IDroneController
    {
        public event EventHandler? Activated;

        public event EventHandler? Deactivated;

        public Faction Faction { get; private set; }

        public Vector2 Position { get; private set; }

        public bool IsActive { get; private set; }

        public void Activate(DroneActivationArgs activationArgs)
        {
            // State is set before the event, so that handlers read the new faction and position.
            IsActive = true;
            Faction = activationArgs.Faction;
            Position = activationArgs.Position;
            Activated?.Invoke(this, EventArgs.Empty);
        }

        public void Deactivate()
        {
            // Faction is left as it was, so a handler can still tell which side has lost a drone.
            IsActive = false;
            Deactivated?.Invoke(this, EventArgs.Empty);
        }
    }
}
