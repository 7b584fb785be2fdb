using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Variants;
using Ironwake.Cruisers;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Utils;
using Ironwake.Utils.Factories;
using Ironwake.Utils.Fetchers;

namespace Ironwake.UI.BattleScene.Buttons;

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

/// <summary>Lets through what the cruiser has drones enough for, whether or not they are at work.</summary>
public sealed class AffordableBuildableFilter(ICruiserStatus status) : IBroadcastingFilter<IBuildable>
{
    public event EventHandler? PotentialMatchChange
    {
        add => status.NumOfDrones.ValueChanged += value;
        remove => status.NumOfDrones.ValueChanged -= value;
    }

    public bool IsMatch(IBuildable element) => IsMatchWithExtraDrones(element, 0);

    public bool IsMatch(IBuildable element, VariantPrefab? variant) => IsMatchWithExtraDrones(element, variant?.StatVariant.DroneNum ?? 0);

    public bool IsMatchWithExtraDrones(IBuildable buildable, int extraDrones) =>
        status.NumOfDrones.Value >= buildable.NumOfDronesRequired + extraDrones;
}

/// <summary>The categories whose build menus may be opened. None, until it is told otherwise.</summary>
public sealed class BuildingCategoryFilter : IBroadcastingFilter<BuildingCategory>
{
    private bool _allowsAll;
    private BuildingCategory? _permittedCategory;

    public event EventHandler? PotentialMatchChange;

    public bool IsMatch(BuildingCategory element) => _allowsAll || element == _permittedCategory;

    public void AllowAllCategories() => Allow(all: true, null);

    public void AllowSingleCategory(BuildingCategory category) => Allow(all: false, category);

    public void AllowNoCategories() => Allow(all: false, null);

    private void Allow(bool all, BuildingCategory? category)
    {
        _allowsAll = all;
        _permittedCategory = category;
        PotentialMatchChange?.Invoke(this, EventArgs.Empty);
    }
}

/// <summary>Lets the one building through that the tutorial asks for, whatever the drones.</summary>
public sealed class BuildingNameFilter : IBroadcastingFilter<IBuildable>
{
    private IBuilding? _permittedBuilding;

    public event EventHandler? PotentialMatchChange;

    public IPrefabKey? PermittedBuilding
    {
        set
        {
            _permittedBuilding = value is null ? null : PrefabFactory.GetBuildingWrapperPrefab(value).Buildable;
            PotentialMatchChange?.Invoke(this, EventArgs.Empty);
        }
    }

    public bool IsMatch(IBuildable element) => _permittedBuilding?.Name == element.Name;
}

/// <summary>The enemy's cruiser and buildings can be made the target.</summary>
public sealed class ChooseTargetButtonVisibilityFilter : IFilter<ITarget>
{
    public bool IsMatch(ITarget element) =>
        element is { IsInScene: true, TargetType: TargetType.Buildings or TargetType.Cruiser }
        && element.Faction != FactoryProvider.Role.OwnFaction;
}

/// <summary>The player's own buildings can be deleted.</summary>
public sealed class DeleteButtonVisibilityFilter : IFilter<ITarget>
{
    public bool IsMatch(ITarget element) =>
        element is { IsInScene: true, TargetType: TargetType.Buildings } && element.Faction == FactoryProvider.Role.OwnFaction;
}
