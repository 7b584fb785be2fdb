using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Buildings.Factories;
using Ironwake.Buildables.Units;
using Ironwake.Cruisers;
using Ironwake.Cruisers.Slots;
using Ironwake.Engine;
using Ironwake.UI.BattleScene.BuildMenus;
using Ironwake.UI.Sound;
using Ironwake.UI.Sound.Players;
using Ironwake.Utils.Properties;

namespace Ironwake.UI.BattleScene.Manager;

/// <summary>
/// The one owner of what is selected in the battle: the thing that was tapped, the open build menu and the slots that
/// wait for a building. It is made before the cruisers, which need it, and has no menu or slots until it is initialised.
/// </summary>
public class UIManager
{
    private readonly SettableBroadcastingProperty<ITarget?> _shownItem = new(null);
    private ICruiser? _playerCruiser;
    private IBuildMenu? _buildMenu;
    private IPrioritisedSoundPlayer? _soundPlayer;
    private SingleSoundPlayer? _uiSoundPlayer;

    public UIManager() => ShownItem = new BroadcastingProperty<ITarget?>(_shownItem);

    /// <summary>What was last tapped, in the battle or in a menu, until it is dismissed or destroyed.</summary>
    public IBroadcastingProperty<ITarget?> ShownItem { get; }

    public void Initialise(
        ICruiser playerCruiser, IBuildMenu buildMenu, IPrioritisedSoundPlayer soundPlayer, SingleSoundPlayer uiSoundPlayer)
    {
        _playerCruiser = playerCruiser;
        _buildMenu = buildMenu;
        _soundPlayer = soundPlayer;
        _uiSoundPlayer = uiSoundPlayer;
    }

    public virtual void SelectBuilding(IBuilding building) => Show(building);

    public virtual void ShowCruiserDetails(ICruiser cruiser) => Show(cruiser);

    public virtual void ShowUnitDetails(IUnit unit) => Show(unit);

    /// <summary>Opens the menu of a factory, if it is the player's.</summary>
    public virtual void ShowFactoryUnits(IFactory factory)
    {
        if (factory.ParentCruiser != _playerCruiser)
            return;

        _buildMenu?.ShowUnitsMenu(factory);
        _uiSoundPlayer?.PlaySound(factory.SelectedSound);
    }

    /// <summary>Offers the bigger stations that can take the place of this one.</summary>
    public virtual void ShowDroneStationUpgrades(IBuilding droneStation) { }

    public void SelectBuildingGroup(BuildingCategory category)
    {
        HideItemDetails();
        _buildMenu?.ShowBuildingGroupMenu(category);
    }

    /// <summary>Makes this the building that a tap on a slot begins, and shows where it can go, or where it could.</summary>
    public void SelectBuildingFromMenu(IBuildableWrapper<IBuilding> building)
    {
        if (_playerCruiser is null)
            return;

        _playerCruiser.SelectedBuildingPrefab = building;
        ISlotSpecification slots = building.Buildable.SlotSpecification;
        if (_playerCruiser.SlotHighlighter.HighlightAvailableSlots(slots))
            return;

        _soundPlayer?.PlaySound(PrioritisedSoundKeys.Events.Cruiser.NoBuildingSlotsLeft);
        _playerCruiser.SlotHighlighter.HighlightSlots(slots);
    }

    public virtual void HideItemDetails() => ClearSelection();

    public virtual void HideSlotsIfCannotAffordable() => UnhighlightSlots();

    /// <summary>Closes the open build menu with all that belongs to it.</summary>
    public virtual void HideCurrentlyShownMenu()
    {
        ClearSelection();
        _buildMenu?.HideCurrentlyShownMenu();
    }

    private void ClearSelection()
    {
        UnhighlightSlots();
        Show(null);
    }

    private void UnhighlightSlots()
    {
        if (_playerCruiser.Exists())
            _playerCruiser.SlotHighlighter.UnhighlightSlots();
    }

    private void Show(ITarget? item)
    {
        if (_shownItem.Value is { } formerItem)
            formerItem.Destroyed -= OnShownItemDestroyed;

        if (item is not null)
            item.Destroyed += OnShownItemDestroyed;

        _shownItem.Value = item;
    }

    private void OnShownItemDestroyed(object? sender, DestroyedEventArgs e) => HideItemDetails();
}
