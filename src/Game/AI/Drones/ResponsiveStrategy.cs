namespace Ironwake.AI.Drones;

/// <summary>When the opponent looks at its drones, and how far it goes to get a building done.</summary>
public sealed record ResponsiveStrategy(
    bool EvaluateWhenBuildingStarted = true, bool EvaluateWhenUnitStarted = true, bool ForceInProgressBuildingToFocused = false);
