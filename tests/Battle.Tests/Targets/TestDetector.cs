using Ironwake.Buildables;
using Ironwake.Targets.TargetDetectors;
using Ironwake.Targets.TargetFinders;

namespace Ironwake.Tests.Targets;

/// <summary>A detector that detects what the test tells it to.</summary>
internal sealed class TestDetector : ITargetDetector
{
    public event EventHandler<TargetEventArgs>? TargetEntered;

    public event EventHandler<TargetEventArgs>? TargetExited;

    public void StartDetecting(TargetGroups unwanted = default) { }

    public void Enter(ITarget target) => TargetEntered?.Invoke(this, new TargetEventArgs(target));

    public void Exit(ITarget target) => TargetExited?.Invoke(this, new TargetEventArgs(target));
}

/// <summary>Writes down what a detector or finder reports: "+" and the target's name for a new one, "-" for a lost one.</summary>
internal sealed class Report(params (ITarget Target, string Name)[] names)
{
    private readonly List<string> _entries = [];

    public Report Of(TargetFinder finder)
    {
        finder.TargetFound += (_, e) => Add('+', e.Target);
        finder.TargetLost += (_, e) => Add('-', e.Target);
        return this;
    }

    public Report Of(ITargetDetector detector)
    {
        detector.TargetEntered += (_, e) => Add('+', e.Target);
        detector.TargetExited += (_, e) => Add('-', e.Target);
        return this;
    }

    /// <summary>What was reported since the last call.</summary>
    public string Take()
    {
        string report = string.Join(' ', _entries);
        _entries.Clear();
        return report;
    }

    private void Add(char sign, ITarget target) => _entries.Add($"{sign}{names.First(name => name.Target == target).Name}");
}
