using Ironwake.UI.Commands;

namespace Ironwake.Buildables;

/// <summary>Adds health to one repairable.</summary>
public sealed class RepairCommand(Action<float> action, Func<bool> canExecute, IRepairable repairable)
    : ParameterisedCommand<float>(action, canExecute)
{
    public IRepairable Repairable { get; } = repairable;
}
