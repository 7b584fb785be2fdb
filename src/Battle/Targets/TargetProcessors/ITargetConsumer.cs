using Ironwake.Buildables;

namespace Ironwake.Targets.TargetProcessors;

/// <summary>Something that is told what to attack.</summary>
public interface ITargetConsumer
{
    ITarget? Target { set; }
}
