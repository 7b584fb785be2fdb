using Ironwake.Buildables.Buildings;

namespace Ironwake.UI.Common.BuildableDetails.Stats;

/// <summary>The rows of a building.</summary>
public sealed class BuildingStatsController : BuildableStatsController<IBuilding>;
