namespace Ironwake.Buildables.Buildings;

/// <summary>The template object around a building.</summary>
public sealed class BuildingWrapper : BuildableWrapper<IBuilding>;
