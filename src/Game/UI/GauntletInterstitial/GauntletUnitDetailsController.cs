using Ironwake.Buildables.Units;
using Ironwake.Gauntlet;
using Ironwake.UI.Common.BuildableDetails;

namespace Ironwake.UI.GauntletInterstitial;

/// <summary>Describes a unit's card. Its variant stands in the subhead, or in front of the name if there is none.</summary>
public sealed class GauntletUnitDetailsController : UnitDetailsController
{
    protected override string FormatDisplayedName(IUnit? item, int variantIndex) =>
        GauntletVariantDisplay.FormatItemName(base.FormatDisplayedName(item, variantIndex), VariantDetails?.VariantName is null ? variantIndex : NoVariant);
}
