using System.Numerics;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Variants;
using Ironwake.Cruisers;
using Ironwake.Cruisers.Drones;
using Ironwake.Cruisers.Drones.Feedback;
using Ironwake.UI;
using Ironwake.Utils;
using Ironwake.Utils.Factories;

namespace Ironwake.Buildables;

/// <summary>Something that drones can repair.</summary>
public interface IRepairable
{
    /// <summary>The health that one drone restores in a second of repair.</summary>
    float HealthGainPerDroneS { get; }

    /// <summary>Takes the health to add; it can run while something is broken.</summary>
    RepairCommand RepairCommand { get; }

    /// <summary>The area over which working drones fly, in metres.</summary>
    Vector2 DroneAreaSize { get; }

    Vector2 DroneAreaPosition { get; }
}

/// <summary>Adds health to one repairable.</summary>
public sealed class RepairCommand(Action<float> action, Func<bool> canExecute, IRepairable repairable)
    : ParameterisedCommand<float>(action, canExecute)
{
    public IRepairable Repairable { get; } = repairable;
}

/// <summary>Lets a cruiser's drones repair the cruiser and its buildings.</summary>
public interface IRepairManager
{
    void Repair(float deltaTimeInS);

    IDroneConsumer GetDroneConsumer(IRepairable repairable);

    /// <summary>Nothing for what isn't repaired here.</summary>
    IDroneConsumer? FindDroneConsumer(IRepairable repairable);
}

/// <inheritdoc cref="IRepairManager"/>
public sealed class RepairManager : IRepairManager, IManagedDisposable
{
    private const int NUM_OF_DRONES_REQUIRED_FOR_REPAIR = 1;

    /// <summary>So many steps without an effect send the drones away.</summary>
    private const int MAX_CONSECUTIVE_FAILED_REPAIR_TICKS = 5;

    /// <summary>Drones repair faster than they build.</summary>
    private const float REPAIR_SPEED_MULTIPLIER = 2;

    private readonly DroneFeedbackFactory _feedbackFactory;
    private readonly IDroneConsumerProvider _droneConsumerProvider;
    private readonly ICruiser _cruiser;
    private readonly List<Job> _jobs = [];

    public RepairManager(DroneFeedbackFactory feedbackFactory, IDroneConsumerProvider droneConsumerProvider, ICruiser cruiser)
    {
        _feedbackFactory = feedbackFactory;
        _droneConsumerProvider = droneConsumerProvider;
        _cruiser = cruiser;

        AddRepairable(cruiser);
        _cruiser.BuildingStarted += OnBuildingStarted;
        _cruiser.Destroyed += OnCruiserDestroyed;
    }

    public IPerks? Perks { get; init; }

    /// <summary>Leaves the hull unrepaired: only a player's drones work on it.</summary>
    public void RemoveCruiser() => RemoveRepairable(_cruiser);

    public void Repair(float deltaTimeInS)
    {
        if (!FactoryProvider.Role.IsSimulating)
            return;

        for (int i = 0; i < _jobs.Count; i++)
        {
            if (_jobs[i].DroneConsumer.State != DroneConsumerState.Idle)
                Repair(_jobs[i], deltaTimeInS);
        }
    }

    public IDroneConsumer GetDroneConsumer(IRepairable repairable) => FindDroneConsumer(repairable)
        ?? throw new ArgumentException($"{repairable} isn't repaired here.", nameof(repairable));

    public IDroneConsumer? FindDroneConsumer(IRepairable repairable) => FindJob(repairable)?.DroneConsumer;

    public void DisposeManagedState()
    {
        while (_jobs.Count > 0)
            RemoveRepairable(_jobs[^1].Target);

        _cruiser.BuildingStarted -= OnBuildingStarted;
        _cruiser.Destroyed -= OnCruiserDestroyed;
    }

    private void Repair(Job job, float deltaTimeInS)
    {
        ITarget target = job.Target;
        if (!target.RepairCommand.CanExecute)
        {
            _droneConsumerProvider.ReleaseDroneConsumer(job.DroneConsumer);
            return;
        }

        float healthBefore = target.Health;
        target.RepairCommand.Execute(
            job.DroneConsumer.NumOfDrones * deltaTimeInS * target.HealthGainPerDroneS
            * REPAIR_SPEED_MULTIPLIER * (Perks?.RepairSpeedMultiplier ?? 1));

        if (target.Health > healthBefore)
        {
            job.FailedTicks = 0;
        }
        else if (++job.FailedTicks == MAX_CONSECUTIVE_FAILED_REPAIR_TICKS)
        {
            job.FailedTicks = 0;
            _droneConsumerProvider.ReleaseDroneConsumer(job.DroneConsumer);
        }
    }

    private void AddRepairable(ITarget target)
    {
        IDroneConsumer droneConsumer = _droneConsumerProvider.RequestDroneConsumer(NUM_OF_DRONES_REQUIRED_FOR_REPAIR);
        IDroneFeedback feedback =
            _feedbackFactory.CreateFeedback(droneConsumer, target.DroneAreaPosition, target.DroneAreaSize);
        Job job = new(target, droneConsumer, feedback);
        _jobs.Add(job);
        UpdateDemand(job);

        target.Destroyed += OnRepairableDestroyed;
        target.RepairCommand.CanExecuteChanged += OnCanRepairChanged;
    }

    private void RemoveRepairable(ITarget target)
    {
        if (FindJob(target) is not { } job)
            return;

        job.Feedback.DisposeManagedState();
        _droneConsumerProvider.ReleaseDroneConsumer(job.DroneConsumer);
        _jobs.Remove(job);
        target.Destroyed -= OnRepairableDestroyed;
        target.RepairCommand.CanExecuteChanged -= OnCanRepairChanged;
    }

    /// <summary>Asks for drones while there is something to repair.</summary>
    private void UpdateDemand(Job job)
    {
        job.FailedTicks = 0;
        if (job.Target.RepairCommand.CanExecute)
            _droneConsumerProvider.ActivateDroneConsumer(job.DroneConsumer);
        else
            _droneConsumerProvider.ReleaseDroneConsumer(job.DroneConsumer);
    }

    private Job? FindJob(IRepairable repairable)
    {
        foreach (Job job in _jobs)
        {
            if (job.Target == repairable)
                return job;
        }

        return null;
    }

    private void OnBuildingStarted(object? sender, BuildingStartedEventArgs e) => AddRepairable(e.StartedBuilding);

    private void OnCanRepairChanged(object? sender, EventArgs e)
    {
        if (FindJob(((RepairCommand)sender!).Repairable) is { } job)
            UpdateDemand(job);
    }

    private void OnRepairableDestroyed(object? sender, DestroyedEventArgs e) => RemoveRepairable(e.DestroyedTarget);

    private void OnCruiserDestroyed(object? sender, DestroyedEventArgs e) => DisposeManagedState();

    private sealed class Job(ITarget target, IDroneConsumer droneConsumer, IDroneFeedback feedback)
    {
        public ITarget Target { get; } = target;

        public IDroneConsumer DroneConsumer { get; } = droneConsumer;

        public IDroneFeedback Feedback { get; } = feedback;

        /// <summary>The steps since the health last rose.</summary>
        public int FailedTicks { get; set; }
    }
}
