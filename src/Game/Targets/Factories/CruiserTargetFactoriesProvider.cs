namespace Ironwake.Targets.Factories;

/// <summary>What a cruiser's weapons and units find their targets with.</summary>
public class CruiserTargetFactoriesProvider;
