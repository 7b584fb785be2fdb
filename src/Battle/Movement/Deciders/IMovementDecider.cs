using Ironwake.Targets.TargetProcessors;
using Ironwake.Utils;

namespace Ironwake.Movement.Deciders;

/// <summary>Decides when its owner moves, in view of the target that it is handed.</summary>
public interface IMovementDecider : ITargetConsumer, IManagedDisposable;
