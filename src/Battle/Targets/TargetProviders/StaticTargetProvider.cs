using Ironwake.Buildables;

namespace Ironwake.Targets.TargetProviders;

/// <summary>Knows one target for good.</summary>
public sealed class StaticTargetProvider(ITarget target) : ITargetProvider
{
    public ITarget? Target { get; } = target;
}
