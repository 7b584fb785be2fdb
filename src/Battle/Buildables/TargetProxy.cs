using Ironwake.Engine;

namespace Ironwake.Buildables;

/// <summary>Makes the shape of its object a further part of a target that can be hit.</summary>
public sealed class TargetProxy : SceneComponent, ITargetProxy
{
    public ITarget Target { get; private set; } = null!;

    public void Initialise(ITarget target) => Target = target;
}
