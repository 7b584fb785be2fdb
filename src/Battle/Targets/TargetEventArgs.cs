using Ironwake.Buildables;

namespace Ironwake.Targets;

/// <summary>Says which target it is about.</summary>
public readonly record struct TargetEventArgs(ITarget Target);
