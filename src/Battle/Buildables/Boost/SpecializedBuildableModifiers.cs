namespace Ironwake.Buildables.Boost;

/// <summary>What a cruiser changes in one kind of buildable.</summary>
/// <param name="DroneRequirementOverride">The drones that it takes instead; below 1 there is no change.</param>
public sealed record SpecializedBuildableModifiers(
    float BuildTimeMultiplier = 1, int DroneRequirementOverride = 0, float HealthMultiplier = 1);
