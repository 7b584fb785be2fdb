using Ironwake.Utils;

namespace Ironwake.Targets.TargetFinders;

/// <summary>Picks from what detectors report the targets that its owner cares for.</summary>
public interface ITargetFinder : IManagedDisposable
{
    event EventHandler<TargetEventArgs>? TargetFound;

    event EventHandler<TargetEventArgs>? TargetLost;
}
