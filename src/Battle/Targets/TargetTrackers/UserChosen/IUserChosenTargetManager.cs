using Ironwake.Targets.TargetProcessors;

namespace Ironwake.Targets.TargetTrackers.UserChosen;

/// <summary>Holds the one target that a whole cruiser is told to attack.</summary>
public interface IUserChosenTargetManager : IRankedTargetTracker, ITargetConsumer;
