using Ironwake.UI.Common.BuildableDetails;

namespace Ironwake.UI.GauntletInterstitial;

/// <summary>Describes a unit's card, whose variant stands in the subhead.</summary>
public sealed class GauntletUnitDetailsController : UnitDetailsController;
