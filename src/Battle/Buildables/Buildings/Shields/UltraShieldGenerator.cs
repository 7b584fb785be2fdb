namespace Ironwake.Buildables.Buildings.Shields;

/// <summary>Holds a round shield over a whole cruiser.</summary>
public sealed class UltraShieldGenerator(BuildingSettings settings) : ShieldGenerator(settings);
