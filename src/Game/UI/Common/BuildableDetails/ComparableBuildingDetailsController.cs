using Ironwake.Buildables.Buildings;

namespace Ironwake.UI.Common.BuildableDetails;

/// <summary>Describes a building, alone or beside another.</summary>
public sealed class ComparableBuildingDetailsController : ComparableBuildableDetails<IBuilding>;
