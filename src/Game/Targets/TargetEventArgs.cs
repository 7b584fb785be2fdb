using Ironwake.Buildables;

namespace Ironwake.Targets;

/// <summary>Says which target it is about.</summary>
public sealed class TargetEventArgs(ITarget target) : EventArgs
{
    public ITarget Target { get; } = target;
}
