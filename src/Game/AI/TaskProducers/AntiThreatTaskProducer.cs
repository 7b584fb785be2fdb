using Ironwake.AI.Tasks;
using Ironwake.AI.ThreatMonitors;
using Ironwake.Cruisers;
using Ironwake.Data.Models.PrefabKeys;

namespace Ironwake.AI.TaskProducers;

/// <summary>Answers a threat with as many buildings as its level asks for, one after the other. Lost ones still count.</summary>
public sealed class AntiThreatTaskProducer : TaskProducer
{
    private readonly IReadOnlyList<BuildingKey> _antiThreatBuildOrder;
    private readonly BaseThreatMonitor _threatMonitor;
    private readonly SlotNumCalculator _slotNumCalculator;
    private readonly LevelInfo _levelInfo;
    private int _targetNumOfSlotsToUse;
    private int _numOfTasksCompleted;
    private IPrioritisedTask? _currentTask;

    public AntiThreatTaskProducer(
        TaskList tasks,
        ICruiserController cruiser,
        ITaskFactory taskFactory,
        IEnumerable<BuildingKey> antiThreatBuildOrder,
        BaseThreatMonitor threatMonitor,
        SlotNumCalculator slotNumCalculator,
        LevelInfo levelInfo)
        : base(tasks, cruiser, taskFactory)
    {
        _antiThreatBuildOrder = [.. antiThreatBuildOrder];
        _threatMonitor = threatMonitor;
        _slotNumCalculator = slotNumCalculator;
        _levelInfo = levelInfo;
        _threatMonitor.ThreatLevelChanged += OnThreatLevelChanged;
    }

    public override void DisposeManagedState()
    {
        ForgetTask();
        _threatMonitor.ThreatLevelChanged -= OnThreatLevelChanged;
    }

    private void OnThreatLevelChanged(object? sender, EventArgs e)
    {
        _targetNumOfSlotsToUse = _slotNumCalculator.FindSlotNum(_threatMonitor.CurrentThreatLevel);
        CreateNextTask();
    }

    private void CreateNextTask()
    {
        if (_currentTask is not null || !Cruiser.IsAlive || _numOfTasksCompleted >= _targetNumOfSlotsToUse || FindNextBuilding() is not { } key)
            return;

        _currentTask = TaskFactory.CreateConstructBuildingTask(TaskPriority.Normal, key);
        _currentTask.Completed += OnTaskCompleted;
        Tasks.Add(_currentTask);
    }

    /// <summary>The order begins with its cheapest answer, which stands in for a later one that is beyond the cruiser's drones.</summary>
    private BuildingKey? FindNextBuilding()
    {
        if (_numOfTasksCompleted >= _antiThreatBuildOrder.Count)
            return null;

        BuildingKey[] candidates = [_antiThreatBuildOrder[_numOfTasksCompleted], _antiThreatBuildOrder[0]];
        return candidates.FirstOrDefault(_levelInfo.CanConstructBuilding);
    }

    private void OnTaskCompleted(object? sender, EventArgs e)
    {
        ForgetTask();
        _numOfTasksCompleted++;
        CreateNextTask();
    }

    private void ForgetTask()
    {
        _currentTask?.Completed -= OnTaskCompleted;
        _currentTask = null;
    }
}

/// <summary>How many slots a threat is worth.</summary>
public sealed class SlotNumCalculator(int roofSlotNum, int slotsForNoThreat, int slotsForLowThreat, int slotsForHighThreat)
{
    public int FindSlotNum(ThreatLevel threatLevel) => Math.Min(roofSlotNum, threatLevel switch
    {
        ThreatLevel.None => slotsForNoThreat,
        ThreatLevel.Low => slotsForLowThreat,
        ThreatLevel.High => slotsForHighThreat,
        _ => throw new ArgumentOutOfRangeException(nameof(threatLevel), threatLevel, null),
    });
}
