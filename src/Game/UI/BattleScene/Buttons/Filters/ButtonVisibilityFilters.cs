using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Cruisers;
using Ironwake.UI.Filters;
using Ironwake.Utils;

namespace Ironwake.UI.BattleScene.Buttons.Filters;

/// <summary>Says for one kind of battle when each button may be used.</summary>
public sealed record ButtonVisibilityFilters(
    IBroadcastingFilter<IBuildable> BuildableButtonVisibilityFilter,
    IBroadcastingFilter<BuildingCategory> CategoryButtonVisibilityFilter,
    IFilter<ITarget> ChooseTargetButtonVisibilityFilter,
    IFilter<ITarget> DeleteButtonVisibilityFilter,
    IBroadcastingFilter DismissButtonVisibilityFilter,
    IBroadcastingFilter SpeedButtonsEnabledFilter)
{
    /// <summary>Those of every battle but the tutorial: only drones and the categories limit the player.</summary>
    public static ButtonVisibilityFilters CreateStandard(ICruiser playerCruiser, IBroadcastingFilter<BuildingCategory> categories) => new(
        new AffordableBuildableFilter(playerCruiser.Status),
        categories,
        new ChooseTargetButtonVisibilityFilter(),
        new DeleteButtonVisibilityFilter(),
        new StaticBroadcastingFilter(isMatch: true),
        new StaticBroadcastingFilter(isMatch: true));
}
