using Ironwake.Buildables;

namespace Ironwake.Targets.TargetTrackers.UserChosen;

/// <summary>For a cruiser whose commander chooses no targets: it never offers one.</summary>
public sealed class DummyUserChosenTargetManager : IUserChosenTargetManager
{
    public event EventHandler? HighestPriorityTargetChanged
    {
        add { }
        remove { }
    }

    public RankedTarget? HighestPriorityTarget => null;

    public ITarget? Target { get; set; }

    public void DisposeManagedState() { }
}
