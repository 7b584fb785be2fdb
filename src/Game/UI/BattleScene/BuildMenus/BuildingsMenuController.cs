using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Buildings.Factories;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.UI.BattleScene.Buttons;
using Ironwake.Utils.Fetchers;

namespace Ironwake.UI.BattleScene.BuildMenus;

/// <summary>
/// The buildings of one category. Presented with a drone station, it offers only the bigger stations that can take that
/// one's place, also those that the loadout lacks.
/// </summary>
public sealed class BuildingsMenuController : BuildablesMenuController<BuildingButtonController, IBuilding>
{
    private readonly List<BuildingButtonController> _upgradeOnlyButtons = [];
    private BuildingClickHandler _clickHandler = null!;
    private IBuildingCategoryButton _categoryButton = null!;

    /// <summary>Upgrades that were on offer stay in front.</summary>
    public override IReadOnlyList<BuildableButtonController> BuildableButtons =>
        [.. AllButtons.Where(button => button.IsVisible).OrderBy(button => button.SceneObject.SiblingIndex)];

    private IEnumerable<BuildingButtonController> AllButtons => Buttons.Concat(_upgradeOnlyButtons);

    public void Initialise(
        BattleHudArgs args,
        IEnumerable<IBuildableWrapper<IBuilding>> buildings,
        BuildingClickHandler clickHandler,
        IBuildingCategoryButton categoryButton)
    {
        _clickHandler = clickHandler;
        _categoryButton = categoryButton;
        Initialise(args, buildings);
    }

    public override void OnPresenting(object? activationParameter)
    {
        DroneStation? upgradeSource = activationParameter as DroneStation;
        _clickHandler.UpgradeSource = upgradeSource;
        _categoryButton.IsActiveFeedbackVisible = upgradeSource is null;

        // Not on dismissal: the menu is still seen while it slides away.
        RestoreFactoryButtons();
        base.OnPresenting(activationParameter);
        if (upgradeSource is null)
            return;

        EnsureUpgradeButtons(upgradeSource);
        ApplyDroneStationUpgradeFilter(upgradeSource);
        upgradeSource.CompletedBuildable += OnUpgradeSourceCompleted;
    }

    public override void OnDismissing()
    {
        _clickHandler.UpgradeSource?.CompletedBuildable -= OnUpgradeSourceCompleted;
        _clickHandler.UpgradeSource = null;
        _categoryButton.IsActiveFeedbackVisible = false;
        foreach (BuildingButtonController button in _upgradeOnlyButtons)
            button.OnDismissing();

        base.OnDismissing();
    }

    protected override void InitialiseBuildableButton(BuildingButtonController button, IBuildableWrapper<IBuilding> buildable) =>
        button.Initialise(Args, buildable, _clickHandler);

    private static int DronesProvidedBy(BuildingButtonController button) => (button.Buildable as DroneStation)?.NumOfDronesProvided ?? 0;

    private void RestoreFactoryButtons()
    {
        foreach (BuildingButtonController button in _upgradeOnlyButtons)
        {
            button.IsVisible = false;
            button.DestroySelf();
        }

        _upgradeOnlyButtons.Clear();
        foreach (BuildingButtonController button in Buttons)
        {
            button.ClearUpgradeDroneCosts();
            button.IsVisible = true;
        }
    }

    private void EnsureUpgradeButtons(DroneStation source)
    {
        foreach (BuildingKey key in DroneStationUpgrade.GetUpgradeKeys(source.NumOfDronesProvided))
        {
            if (Buttons.Any(button => button.Buildable.PrefabName == key.PrefabName) || !PrefabFetcher.HasPrefab(key))
                continue;

            BuildingButtonController upgrade = CreateButton(PrefabFactory.GetBuildingWrapperPrefab(key));
            upgrade.OnPresenting(activationParameter: null);
            _upgradeOnlyButtons.Add(upgrade);
        }
    }

    private void ApplyDroneStationUpgradeFilter(DroneStation source)
    {
        int place = 0;
        foreach (BuildingButtonController button in AllButtons.OrderBy(DronesProvidedBy))
        {
            button.IsVisible = DroneStationUpgrade.IsHigherTier(source.NumOfDronesProvided, DronesProvidedBy(button));
            if (!button.IsVisible)
                continue;

            int cost = DroneStationUpgrade.GetDiscountedDroneCost(button.GetFullDroneCost());
            bool isSourceCompleted = source.BuildableState == BuildableState.Completed;
            button.SetUpgradeDroneCosts(
                cost, DroneStationUpgrade.GetAffordabilityDroneCost(cost, isSourceCompleted, source.TotalDronesProvided));
            button.SceneObject.SiblingIndex = place++;
        }
    }

    /// <summary>Its own drones count among the cruiser's from now on, and don't help to pay for what replaces it.</summary>
    private void OnUpgradeSourceCompleted(object? sender, EventArgs e) => ApplyDroneStationUpgradeFilter((DroneStation)sender!);
}
