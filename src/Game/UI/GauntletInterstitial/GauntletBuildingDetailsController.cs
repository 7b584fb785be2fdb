using Ironwake.UI.Common.BuildableDetails;

namespace Ironwake.UI.GauntletInterstitial;

/// <summary>Describes a building's card, whose variant stands in the subhead.</summary>
public sealed class GauntletBuildingDetailsController : BuildingDetailsController;
