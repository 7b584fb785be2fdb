using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Buildings.Factories;
using Ironwake.Buildables.Units;
using Ironwake.Cruisers;
using Ironwake.Cruisers.Slots;
using Ironwake.Data;
using Ironwake.Engine;
using Ironwake.Tutorial;
using Ironwake.UI.BattleScene.BuildMenus;
using Ironwake.UI.Common.BuildableDetails;
using Ironwake.UI.Sound;
using Ironwake.UI.Sound.Players;
using Ironwake.Utils.Localisation;

namespace Ironwake.UI.BattleScene;

/// <summary>
/// The one owner of what is selected in the battle: the thing that was tapped, the open build menu and the slots that
/// wait for a building. It is made before the cruisers, which need it, and shows nothing until it is initialised.
/// </summary>
public class UIManager : IBattleSelection
{
    private ICruiser? _playerCruiser;
    private ICruiser? _enemyCruiser;
    private BuildMenu? _buildMenu;
    private ItemDetailsManager? _detailsManager;
    private IPrioritisedSoundPlayer? _soundPlayer;
    private SingleSoundPlayer? _uiSoundPlayer;
    private IHintDisplayer? _hintDisplayer;
    private BuildingCategory _currentBuildingCategory;

    /// <summary>What was last tapped, in the battle or in a menu, until it is dismissed or destroyed.</summary>
    public ITarget? ShownItem
    {
        get;
        private set
        {
            field?.Destroyed -= OnShownItemDestroyed;
            field = value;
            field?.Destroyed += OnShownItemDestroyed;
        }
    }

    public void Initialise(
        ICruiser playerCruiser,
        ICruiser enemyCruiser,
        BuildMenu buildMenu,
        ItemDetailsManager detailsManager,
        IPrioritisedSoundPlayer soundPlayer,
        SingleSoundPlayer uiSoundPlayer)
    {
        _playerCruiser = playerCruiser;
        _enemyCruiser = enemyCruiser;
        _buildMenu = buildMenu;
        _detailsManager = detailsManager;
        _soundPlayer = soundPlayer;
        _uiSoundPlayer = uiSoundPlayer;
    }

    /// <summary>The panel will say how to place a building when the first one is chosen.</summary>
    public void SetExplanationPanel(ExplanationPanel explanationPanel) =>
        _hintDisplayer = new NonRepeatingHintDisplayer(new HintDisplayer(explanationPanel));

    public virtual void SelectBuilding(IBuilding building) => Select(building);

    public virtual void ShowCruiserDetails(ICruiser cruiser) => Select(cruiser);

    public virtual void ShowUnitDetails(IUnit unit) => Select(unit);

    /// <summary>Shows a building while the pointer rests on its button. The selection stays what it is.</summary>
    public void PeekBuildingDetails(IBuilding building) => ShowDetails(building);

    public void PeekUnitDetails(IUnit unit) => ShowDetails(unit);

    /// <summary>Ends a preview: the informator goes back to the selection.</summary>
    public void UnpeekDetails() => ShowDetails(ShownItem);

    /// <summary>Opens the menu of a factory, if it is the player's.</summary>
    public virtual void ShowFactoryUnits(IFactory factory)
    {
        if (factory.ParentCruiser != _playerCruiser)
            return;

        _buildMenu?.ShowUnitsMenu(factory);
        _uiSoundPlayer?.PlaySound(factory.SelectedSound);
    }

    /// <summary>Offers the bigger stations that can take the place of this one, if it is the player's.</summary>
    public virtual void ShowDroneStationUpgrades(DroneStation droneStation)
    {
        if (droneStation.ParentCruiser == _playerCruiser
            && ApplicationModel.Mode != GameMode.Gauntlet
            && DroneStationUpgrade.HasHigherTierOptions(droneStation.NumOfDronesProvided))
        {
            _buildMenu?.ShowDroneStationUpgradeMenu(droneStation);
        }
    }

    /// <summary>The category that was chosen last.</summary>
    public BuildingCategory GetBuildingCategory() => _currentBuildingCategory;

    public void SelectBuildingGroup(BuildingCategory category)
    {
        HideItemDetails();
        _currentBuildingCategory = category;
        _buildMenu?.ShowBuildingGroupMenu(category);
    }

    /// <summary>Makes this the building that a tap on a slot begins, and shows where it can go, or where it could.</summary>
    public void SelectBuildingFromMenu(IBuildableWrapper<IBuilding> building)
    {
        if (_playerCruiser is null)
            return;

        _playerCruiser.SelectedBuildingPrefab = building;
        SlotSpecification slots = building.Buildable.SlotSpecification;
        bool isAnySlotFree = _playerCruiser.SlotHighlighter.HighlightAvailableSlots(slots);
        _hintDisplayer?.ShowHint(LocTableCache.TutorialTable.GetString("Steps/Touchdrag"));
        if (isAnySlotFree)
            return;

        _soundPlayer?.PlaySound(PrioritisedSoundKeys.Events.Cruiser.NoBuildingSlotsLeft);
        _playerCruiser.SlotHighlighter.HighlightSlots(slots);
    }

    public virtual void HideItemDetails()
    {
        Select(null);
        UnhighlightAllSlots();
    }

    public virtual void HideSlotsIfCannotAfford() => UnhighlightAllSlots();

    /// <summary>Closes the open build menu with all that belongs to it, whatever the tutorial permits.</summary>
    public virtual void HideCurrentlyShownMenu()
    {
        Select(null);
        UnhighlightSlots(_playerCruiser);
        _buildMenu?.HideCurrentlyShownMenu();
    }

    private static void UnhighlightSlots(ICruiser? cruiser)
    {
        if (cruiser.Exists())
            cruiser.SlotHighlighter.UnhighlightSlots();
    }

    private void UnhighlightAllSlots()
    {
        UnhighlightSlots(_playerCruiser);
        UnhighlightSlots(_enemyCruiser);
    }

    private void Select(ITarget? item)
    {
        ShowDetails(item);
        ShownItem = item;
    }

    private void ShowDetails(ITarget? item)
    {
        switch (item)
        {
            case IBuilding building:
                _detailsManager?.ShowDetails(building);
                break;
            case IUnit unit:
                _detailsManager?.ShowDetails(unit);
                break;
            case ICruiser cruiser:
                _detailsManager?.ShowDetails(cruiser);
                break;
            default:
                _detailsManager?.HideDetails();
                break;
        }
    }

    private void OnShownItemDestroyed(object? sender, DestroyedEventArgs e) => HideItemDetails();
}
