namespace Ironwake.Targets.TargetTrackers;

/// <summary>Keeps the targets that have been found, without an order of rank.</summary>
public class TargetTracker;
