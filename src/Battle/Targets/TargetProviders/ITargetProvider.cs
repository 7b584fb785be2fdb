/*
 * Exposes a target for reading, with null when there is none.
 */
using Ironwake.Buildables;

namespace Ironwake.Targets.TargetProviders;

/// <summary>Knows a target.</summary>
public interface ITargetProvider
{
    ITarget? Target { get; }
}
