using Ironwake.AI.Tasks;
using Ironwake.Cruisers;
using NSubstitute;
using TaskFactory = Ironwake.AI.Tasks.TaskFactory;

namespace Ironwake.Tests.AI;

public sealed class TaskTests
{
    private const float Delay = TaskFactory.DEFAULT_DELAY_IN_S;

    private readonly SteppedDeferrer _deferrer = new();
    private readonly TaskList _tasks = new();
    private readonly List<string> _log = [];
    private readonly TaskConsumer _consumer;
    private readonly TaskFactory _factory;

    public TaskTests()
    {
        _consumer = new TaskConsumer(_tasks);
        _factory = new TaskFactory(Substitute.For<ICruiserController>(), _deferrer);
    }

    [Fact]
    public void TheMostUrgentRunsFirstAndOfEqualOnesTheOldest()
    {
        Work[] work =
            [Add("high", TaskPriority.High), Add("low", TaskPriority.Low), Add("old", TaskPriority.Normal), Add("new", TaskPriority.Normal)];

        foreach (int i in (int[])[0, 2, 3, 1])
        {
            _deferrer.Pass(Delay);
            work[i].Finish();
        }

        Assert.Equal(["start high", "start old", "start new", "start low"], _log);
        Assert.True(_tasks.IsEmpty);
    }

    [Fact]
    public void AnInterruptedTaskIsStoppedAndResumedEachAfterTheDelay()
    {
        Add("low", TaskPriority.Low);
        _deferrer.Pass(Delay / 2);
        Work urgent = Add("urgent", TaskPriority.Normal);
        Assert.Empty(_log);

        _deferrer.Pass(Delay);
        urgent.Finish();
        _deferrer.Pass(Delay);

        Assert.Equal(["start low", "stop low", "start urgent", "resume low"], _log);
    }

    [Fact]
    public void WhatCantBeginOrEndsOutOfItsTurnDoesNotBlockTheList()
    {
        Work early = Add("early", TaskPriority.Low);
        Add("last", TaskPriority.Low);
        _deferrer.Pass(Delay);
        Add("impossible", TaskPriority.High, canBegin: false);
        early.Finish();

        _deferrer.Pass(3 * Delay);

        Assert.Equal(["start early", "start impossible", "start last"], _log);
    }

    [Fact]
    public void ADisposedConsumerIsNotInterruptedButWorksOffItsList()
    {
        Work first = Add("first", TaskPriority.Low);
        _consumer.DisposeManagedState();
        Add("urgent", TaskPriority.High);
        _deferrer.Pass(Delay);
        Assert.Equal(["start first"], _log);

        first.Finish();
        _deferrer.Pass(Delay);
        Assert.Equal("start urgent", _log[^1]);
    }

    private Work Add(string name, TaskPriority priority, bool canBegin = true)
    {
        Work work = new(name, canBegin, _log);
        _tasks.Add(_factory.CreatePrioritisedTask(work, priority));
        return work;
    }

    private sealed class Work(string name, bool canBegin, List<string> log) : ITask
    {
        public event EventHandler? Completed;

        public bool Start()
        {
            log.Add($"start {name}");
            return canBegin;
        }

        public void Stop() => log.Add($"stop {name}");

        public bool Resume()
        {
            log.Add($"resume {name}");
            return true;
        }

        public void Finish() => Completed?.Invoke(this, EventArgs.Empty);
    }
}
