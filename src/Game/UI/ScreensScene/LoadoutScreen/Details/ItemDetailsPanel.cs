using Ironwake.Engine;
using Ironwake.UI.Common.BuildableDetails;

namespace Ironwake.UI.ScreensScene.LoadoutScreen.Details;

/// <summary>The loadout's six details panels. The left one of each kind shows what is selected, the right one what that is compared with.</summary>
public sealed class ItemDetailsPanel : SceneComponent
{
    public required ComparableCruiserDetailsController LeftCruiserDetails { get; init; }

    public required ComparableCruiserDetailsController RightCruiserDetails { get; init; }

    public required ComparableBuildingDetailsController LeftBuildingDetails { get; init; }

    public required ComparableBuildingDetailsController RightBuildingDetails { get; init; }

    public required ComparableUnitDetailsController LeftUnitDetails { get; init; }

    public required ComparableUnitDetailsController RightUnitDetails { get; init; }
}
