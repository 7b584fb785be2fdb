using Ironwake.Buildables.Buildings;

namespace Ironwake.UI.Common.BuildableDetails;

/// <summary>Describes a building.</summary>
public class BuildingDetailsController : ItemDetails<IBuilding>;
