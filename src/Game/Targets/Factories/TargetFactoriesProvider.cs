namespace Ironwake.Targets.Factories;

/// <summary>What all weapons of a battle rank and measure targets with.</summary>
public class TargetFactoriesProvider;
