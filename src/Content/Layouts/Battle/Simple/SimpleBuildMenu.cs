/*
 * Shows what the player can build and turns clicks into orders. A category button asks the
 * UIManager to select its group, and the two Show methods, called through IBuildMenu, replace the
 * row of tiles. Each clears the old row first, so a category or a factory is open, not both.
 * Clicking a tile runs one of the Choose overloads, which check drones and the factory's state
 * before they act. Selection, faintness and the advice strip are not pushed by events but worked
 * out again in OnLateFrame from the open menu, the UIManager's shown item and the cruiser.
 */
using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Buildings.Factories;
using Ironwake.Buildables.Units;
using Ironwake.Content.Recipes;
using Ironwake.Cruisers;
using Ironwake.Cruisers.Orders;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.UI;
using Ironwake.UI.BattleScene;
using Ironwake.UI.BattleScene.BuildMenus;
using Ironwake.UI.Sound;
using Ironwake.UI.Sound.Players;
using Ironwake.Utils;
using Ironwake.Utils.Factories;
using Ironwake.Utils.Fetchers;
using Ironwake.Utils.Localisation;

namespace Ironwake.Content.Layouts.Battle.Simple;

/// <summary>
/// The loadout's categories in a column, and beside them one row: the buildings of a category or the units of a factory.
/// It lies over the water, where it hides nothing.
/// </summary>
internal sealed class SimpleBuildMenu(BattleHudArgs args) : SceneComponent, IBuildMenu
{
    private const float Gap = 12;

    private readonly Dictionary<BuildingCategory, CanvasGroupButton> _categoryButtons = [];
    private readonly List<Tile> _tiles = [];
    private RectTransform? _row;
    private Label _advice = null!;
    /// <summary>
    /// The advice last written. It is kept while the strip is hidden, so the same advice can come
    /// back without being looked up and measured again.
    /// </summary>
    private string? _adviceKey;
    private BuildingCategory? _openCategory;
    private IFactory? _openFactory;

    private static SingleSoundPlayer Clicks => FactoryProvider.Sound.UISoundPlayer;

    private ICruiser Cruiser => args.PlayerCruiser;

    public void ShowBuildingGroupMenu(BuildingCategory category)
    {
        // Must be read before the menu is hidden, which clears _openCategory. Otherwise a second
        // call with the same category would open the row again instead of closing it.
        bool wasOpen = category == _openCategory;
        HideCurrentlyShownMenu();
        if (wasOpen)
            return;

        _openCategory = category;
        foreach (BuildingKey key in args.Loadout.Buildings.GetSelected(category))
        {
            IBuildableWrapper<IBuilding> building = PrefabFactory.GetBuildingWrapperPrefab(key);
            AddTile(building.Buildable, () => Choose(building));
        }
    }

    /// <summary>
    /// Unlike a category, a factory that is already open is not toggled: a second call builds its
    /// row anew.
    /// </summary>
    public void ShowUnitsMenu(IFactory factory)
    {
        HideCurrentlyShownMenu();
        args.UIManager.HideSlotsIfCannotAffordable();
        _openFactory = factory;
        foreach (UnitKey key in args.Loadout.Units.GetSelected(factory.UnitCategory))
        {
            IBuildableWrapper<IUnit> unit = PrefabFactory.GetUnitWrapperPrefab(key);
            AddTile(unit.Buildable, () => Choose(unit, factory));
        }
    }

    public void HideCurrentlyShownMenu()
    {
        _row?.SceneObject.Destroy();
        _row = null;
        // The tiles must go together with the row: OnLateFrame writes to each tile's button and
        // veil, and AddTile takes the next position from the count.
        _tiles.Clear();
        _openCategory = null;
        _openFactory = null;
    }

    protected override void OnCreated()
    {
        RectTransform column = this.AddRect("Categories").Pin(Anchor.BottomLeft, Vector2.Zero, Widgets.TileSize).StackDown(Gap);
        foreach (BuildingCategory category in Enum.GetValues<BuildingCategory>())
        {
            // A category with nothing selected in the loadout gets no button, so _categoryButtons
            // need not hold every category.
            if (args.Loadout.Buildings.GetSelected(category).Count == 0)
                continue;

            string caption = LocTableCache.CommonTable.GetString(EnumKeyCreator.CreateKey(category)).ToUpperInvariant();
            _categoryButtons[category] = column.AddTile(new CanvasGroupButton(), caption, Pictures.Find($"Icons/{category}"));
            _categoryButtons[category].Initialise(Clicks, () => args.UIManager.SelectBuildingGroup(category));
        }

        // Starts where the row starts, at 104 + 2 * 12 = 128, and one gap above the tiles, at 186
        // + 12 = 198. The width of 0 is replaced in ShowAdvice once there is text to measure.
        Image strip = this.AddPanel("Advice")
            .Pin(Anchor.BottomLeft, new Vector2(Widgets.TileSize.X + 2 * Gap, Widgets.BuildTileSize.Y + Gap), new Vector2(0, 34));
        _advice = strip.AddText("", TextStyles.Body with { Size = 17, Wraps = false }).Stretch(new Edges(Gap, 0));
        ShowBuildingGroupMenu(BuildingCategory.Factory);
    }

    // So few buttons are simply looked over each frame.
    protected override void OnLateFrame()
    {
        // The factory can be destroyed while its units are on show, and orders must not go to a
        // dead one.
        if (_openFactory is not null && !_openFactory.IsAlive())
            HideCurrentlyShownMenu();

        foreach ((BuildingCategory category, CanvasGroupButton button) in _categoryButtons)
        {
            button.IsSelected = category == _openCategory;
            button.SceneObject.IsActive = args.CategoryFilter.IsMatch(category);
        }

        foreach (Tile tile in _tiles)
        {
            tile.Button.IsSelected = IsChosen(tile.Buildable);
            tile.Veil.Opacity = CanAfford(tile.Buildable) ? 1 : Alpha.DISABLED;
        }

        ShowAdvice(FindAdvice());
    }

    private void ShowAdvice(string? key)
    {
        SceneObject strip = _advice.SceneObject.Parent!;
        // Set before the early return, so that a null key hides the strip and an unchanged key
        // still brings it back.
        strip.IsActive = key is not null;
        if (key is null || key == _adviceKey)
            return;

        _adviceKey = key;
        _advice.Text = LocTableCache.BattleSceneTable.GetString(key);
        // Measured without a limit on width, because the text does not wrap. Text 200 wide gives a
        // strip of 200 + 2 * 12 = 224.
        strip.RectTransform!.Width = _advice.GetContentSize(float.MaxValue).X + 2 * Gap;
    }

    /// <summary>
    /// The first arm that matches wins, so the order matters. CanAfford is false for everything
    /// while the open factory is unfinished, so that case must come before the one about drones.
    /// With no factory open and an affordable building chosen, a missing slot is reported first,
    /// then work that waits, and only then the call to choose a slot.
    /// </summary>
    private string? FindAdvice() => (_openFactory, args.UIManager.ShownItem.Value) switch
    {
        ({ BuildableState: not BuildableState.Completed }, _) => "Simple/Advice/WaitForFactory",
        (_, IBuildable { IsInScene: false } chosen) when !CanAfford(chosen) => "Simple/Advice/NeedsDrones",
        (not null, _) => "Simple/Advice/ChooseUnit",
        (_, IBuilding { IsInScene: false } chosen) when !Cruiser.SlotAccessor.IsSlotAvailableForPlayer(chosen.SlotSpecification) =>
            "Simple/Advice/NoSlot",
        _ when IsAnyBuildingWaiting() => "Simple/Advice/Waiting",
        (_, IBuilding { IsInScene: false }) => "Simple/Advice/ChooseSlot",
        _ => _openCategory is null ? null : "Simple/Advice/ChooseBuilding",
    };

    /// <summary>New work stands last in the queue for drones, even behind repairs that never end.</summary>
    private bool IsAnyBuildingWaiting()
    {
        IReadOnlyList<IBuilding> buildings = Cruiser.BuildingMonitor.AliveBuildings;
        for (int i = 0; i < buildings.Count; i++)
        {
            if (buildings[i].BuildableState is BuildableState.NotStarted or BuildableState.Paused)
                return true;
        }

        return false;
    }

    /// <summary>
    /// With a factory open, the chosen tile is the unit that it is set to build, unless that is
    /// paused. Otherwise it is the item that the UIManager shows. A factory without a unit has a
    /// null UnitWrapper, which matches no tile.
    /// </summary>
    private bool IsChosen(IBuildable buildable) => _openFactory is { } factory
        ? factory.UnitWrapper?.Buildable == buildable && !factory.IsUnitPaused.Value
        : args.UIManager.ShownItem.Value == buildable;

    /// <summary>
    /// Covers more than drones: while an unfinished factory is open, the answer is false whatever
    /// the buildable needs.
    /// </summary>
    private bool CanAfford(IBuildable buildable) =>
        Cruiser.DroneManager.CanSupportDroneConsumer(buildable.NumOfDronesRequired)
        && _openFactory is null or { BuildableState: BuildableState.Completed };

    private void AddTile(IBuildable buildable, Action choose)
    {
        // The first tile creates the row, so a menu without tiles has none.
        _row ??= this.AddRect("Row").Pin(Anchor.BottomLeft, new Vector2(Widgets.TileSize.X + 2 * Gap, 0), Widgets.BuildTileSize);
        // Tiles stand 156 + 12 = 168 apart: 0, 168, 336. The count is read before this tile joins
        // the list at the end of the method.
        RectTransform place = _row.AddRect("Place")
            .Pin(Anchor.Left, new Vector2(_tiles.Count * (Widgets.BuildTileSize.X + Gap), 0), Widgets.BuildTileSize);
        CanvasGroupButton button = place.AddBuildTile(
            new CanvasGroupButton(), buildable.Name, buildable.Sprite!, buildable.NumOfDronesRequired);
        button.Stretch().Initialise(Clicks, choose);
        // The veil sits on the place around the button, because the button's face already has a
        // CanvasGroup of its own.
        _tiles.Add(new Tile(buildable, button, place.SceneObject.AddComponent<CanvasGroup>()));
    }

    /// <summary>
    /// The building is selected even when drones are lacking. Only the choice of a slot and the
    /// camera's move depend on them.
    /// </summary>
    private void Choose(IBuildableWrapper<IBuilding> building)
    {
        args.UIManager.SelectBuilding(building.Buildable);
        if (!CanAfford(building.Buildable))
        {
            args.UIManager.HideSlotsIfCannotAffordable();
            args.Announcer.PlaySound(PrioritisedSoundKeys.Events.Drones.NotEnoughDronesToBuild);
            return;
        }

        args.UIManager.SelectBuildingFromMenu(building);
        args.FocusHelper.FocusOnPlayerCruiserIfNeeded();
    }

    private void Choose(IBuildableWrapper<IUnit> unit, IFactory factory)
    {
        args.UIManager.ShowUnitDetails(unit.Buildable);
        // CanAfford fails for two reasons, so the factory's state is checked again below to pick
        // the right announcement: a finished factory lacks drones, any other is itself incomplete.
        if (CanAfford(unit.Buildable))
            FactoryProvider.Orders.ToggleUnit(factory, unit);
        else if (factory.BuildableState == BuildableState.Completed)
            args.Announcer.PlaySound(PrioritisedSoundKeys.Events.Drones.NotEnoughDronesToBuild);
        else
            args.Announcer.PlaySound(PrioritisedSoundKeys.Events.IncompleteFactory);
    }

    /// <param name="Veil">Makes the button faint but leaves it clickable, so that it can say what is lacking.</param>
    private readonly record struct Tile(IBuildable Buildable, CanvasGroupButton Button, CanvasGroup Veil);
}
