namespace Ironwake.Buildables.Boost;

/// <summary>All boosts that work for a whole cruiser, by kind.</summary>
public class GlobalBoostProviders;
