using Ironwake.Buildables;

namespace Ironwake.Targets.TargetDetectors;

/// <summary>Tells what comes near and what leaves again.</summary>
public interface ITargetDetector
{
    event EventHandler<TargetEventArgs>? TargetEntered;

    event EventHandler<TargetEventArgs>? TargetExited;

    /// <param name="unwanted">Targets in these groups need not be reported.</param>
    void StartDetecting(TargetGroups unwanted = default);
}

/// <summary>Says which target it is about.</summary>
public readonly record struct TargetEventArgs(ITarget Target);
