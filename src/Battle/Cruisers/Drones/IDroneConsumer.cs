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
