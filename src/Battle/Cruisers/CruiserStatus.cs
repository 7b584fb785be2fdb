using Ironwake.Buildables;
using Ironwake.Cruisers.Construction;
using Ironwake.Cruisers.Drones;
using Ironwake.Data;
using Ironwake.Utils.Properties;
using Ironwake.Utils.Threading;

namespace Ironwake.Cruisers;

/// <summary>What screens show of a cruiser's crew. It is true on every device, also on one that doesn't simulate.</summary>
public interface ICruiserStatus
{
    /// <summary>All drones of the cruiser, at work or not.</summary>
    IBroadcastingProperty<int> NumOfDrones { get; }

    /// <summary>
    /// Turns true a moment after the last work has lost its drones. Not in the Gauntlet, where they only repair and the
    /// player has no other work for them.
    /// </summary>
    IBroadcastingProperty<bool> AreDronesIdle { get; }

    IBroadcastingProperty<bool> IsPopulationLimitReached { get; }

    /// <summary>The drones that repair the hull or one of its buildings. Always 0 for anything else.</summary>
    IBroadcastingProperty<int> GetRepairDrones(IRepairable repairable);
}

/// <summary>A cruiser's status as those see it who write it: its own crew, or whoever hears from the device that simulates.</summary>
public sealed class CruiserStatus(int numOfDrones, IRepairManager repairManager) : ICruiserStatus
{
    private static readonly SettableBroadcastingProperty<int> NoDrones = new(0);

    public SettableBroadcastingProperty<int> NumOfDrones { get; } = new(numOfDrones);

    public SettableBroadcastingProperty<bool> AreDronesIdle { get; } = new(false);

    public SettableBroadcastingProperty<bool> IsPopulationLimitReached { get; } = new(false);

    IBroadcastingProperty<int> ICruiserStatus.NumOfDrones => NumOfDrones;

    IBroadcastingProperty<bool> ICruiserStatus.AreDronesIdle => AreDronesIdle;

    IBroadcastingProperty<bool> ICruiserStatus.IsPopulationLimitReached => IsPopulationLimitReached;

    public IBroadcastingProperty<int> GetRepairDrones(IRepairable repairable) =>
        repairManager.FindDroneConsumer(repairable)?.Drones ?? NoDrones;

    /// <summary>Keeps the status true from now on. Only the device that simulates has a crew to follow.</summary>
    public void Follow(DroneManager droneManager, PopulationLimitMonitor population, IDeferrer deferrer)
    {
        droneManager.DroneNumChanged += (_, e) => NumOfDrones.Value = e.NewNumOfDrones;

        DroneManagerMonitor monitor = new(droneManager, deferrer);
        monitor.IdleDronesStarted += (_, _) => AreDronesIdle.Value = ApplicationModel.Mode != GameMode.Gauntlet;
        monitor.IdleDronesEnded += (_, _) => AreDronesIdle.Value = false;

        IBroadcastingProperty<bool> isFull = population.IsPopulationLimitReached;
        isFull.ValueChanged += (_, _) => IsPopulationLimitReached.Value = isFull.Value;
    }
}
