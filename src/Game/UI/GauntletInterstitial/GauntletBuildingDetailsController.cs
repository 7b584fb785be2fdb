using Ironwake.Buildables.Buildings;
using Ironwake.Gauntlet;
using Ironwake.UI.Common.BuildableDetails;

namespace Ironwake.UI.GauntletInterstitial;

/// <summary>Describes a building's card. Its variant stands in the subhead, or in front of the name if there is none.</summary>
public sealed class GauntletBuildingDetailsController : BuildingDetailsController
{
    protected override string FormatDisplayedName(IBuilding? item, int variantIndex) =>
        GauntletVariantDisplay.FormatItemName(base.FormatDisplayedName(item, variantIndex), VariantDetails?.VariantName is null ? variantIndex : NoVariant);
}
