/*
 * Maps each row of the panel to the keys of the saved model that it sets, by a pair of functions,
 * one to read and one to write. Order rows stand for a single key; slot rows stand for seven, one
 * from each menu of buildings or units. The panel fills, compares, resets and saves its rows
 * through these bindings, so a row without one would take no part in any of that.
 */
using Ironwake.Data.Models;
using Ironwake.Engine.Input;

namespace Ironwake.UI.ScreensScene.SettingsScreen;

// Which row stands for which keys of the saved game.
public sealed partial class HotkeysPanel
{
    public required HotkeyRow PlayerCruiserRow { get; init; }
    public required HotkeyRow OverviewRow { get; init; }
    public required HotkeyRow EnemyCruiserRow { get; init; }
    public required HotkeyRow SlowMotionRow { get; init; }
    public required HotkeyRow NormalSpeedRow { get; init; }
    public required HotkeyRow FastForwardRow { get; init; }
    public required HotkeyRow ToggleSpeedRow { get; init; }
    public required HotkeyRow FactoriesRow { get; init; }
    public required HotkeyRow DefensivesRow { get; init; }
    public required HotkeyRow OffensivesRow { get; init; }
    public required HotkeyRow TacticalsRow { get; init; }
    public required HotkeyRow UltrasRow { get; init; }

    // Each serves the same place in every menu of buildings and units.
    public required HotkeyRow Slot1 { get; init; }
    public required HotkeyRow Slot2 { get; init; }
    public required HotkeyRow Slot3 { get; init; }
    public required HotkeyRow Slot4 { get; init; }
    public required HotkeyRow Slot5 { get; init; }

    /// <summary>
    /// Built on first use and then kept, which works because the rows are set only at construction.
    /// The orders come before the slots.
    /// </summary>
    private Binding[] Bindings => field ??= [.. OrderBindings, .. SlotBindings];

    /// <summary>
    /// The read function wraps its one key in an array so that orders and slots can be handled
    /// alike. Reading and writing must name the same property, or a row would show one order's key
    /// and change another's.
    /// </summary>
    private Binding[] OrderBindings =>
    [
        new(PlayerCruiserRow, model => [model.PlayerCruiser], (model, key) => model.PlayerCruiser = key),
        new(OverviewRow, model => [model.Overview], (model, key) => model.Overview = key),
        new(EnemyCruiserRow, model => [model.EnemyCruiser], (model, key) => model.EnemyCruiser = key),
        new(SlowMotionRow, model => [model.SlowMotion], (model, key) => model.SlowMotion = key),
        new(NormalSpeedRow, model => [model.NormalSpeed], (model, key) => model.NormalSpeed = key),
        new(FastForwardRow, model => [model.FastForward], (model, key) => model.FastForward = key),
        new(ToggleSpeedRow, model => [model.ToggleSpeed], (model, key) => model.ToggleSpeed = key),
        new(FactoriesRow, model => [model.Factories], (model, key) => model.Factories = key),
        new(DefensivesRow, model => [model.Defensives], (model, key) => model.Defensives = key),
        new(OffensivesRow, model => [model.Offensives], (model, key) => model.Offensives = key),
        new(TacticalsRow, model => [model.Tacticals], (model, key) => model.Tacticals = key),
        new(UltrasRow, model => [model.Ultras], (model, key) => model.Ultras = key),
    ];

    /// <summary>
    /// The order from Slot1 to Slot5 matters, since keys handed over as a list are matched to these
    /// by position. Both functions of a slot must name the same seven properties. One missing from
    /// the write function would keep its old key after saving, and the row would go on counting as
    /// changed; one missing from the read function would never be compared.
    /// </summary>
    private Binding[] SlotBindings =>
    [
        new(
            Slot1,
            model => [model.DroneStation, model.ShipTurret, model.Artillery, model.Shield, model.Deathstar, model.Bomber, model.AttackBoat],
            (model, key) => model.DroneStation = model.ShipTurret = model.Artillery = model.Shield =
                model.Deathstar = model.Bomber = model.AttackBoat = key),
        new(
            Slot2,
            model => [model.AirFactory, model.AirTurret, model.Railgun, model.Booster, model.NukeLauncher, model.Gunship, model.Frigate],
            (model, key) => model.AirFactory = model.AirTurret = model.Railgun = model.Booster =
                model.NukeLauncher = model.Gunship = model.Frigate = key),
        new(
            Slot3,
            model => [model.NavalFactory, model.Mortar, model.RocketLauncher, model.StealthGenerator, model.Ultralisk, model.Fighter, model.Destroyer],
            (model, key) => model.NavalFactory = model.Mortar = model.RocketLauncher = model.StealthGenerator =
                model.Ultralisk = model.Fighter = model.Destroyer = key),
        new(
            Slot4,
            model => [model.DroneStation4, model.SamSite, model.MLRS, model.SpySatellite, model.KamikazeSignal, model.SteamCopter, model.Archon],
            (model, key) => model.DroneStation4 = model.SamSite = model.MLRS = model.SpySatellite =
                model.KamikazeSignal = model.SteamCopter = model.Archon = key),
        new(
            Slot5,
            model => [model.DroneStation8, model.TeslaCoil, model.GatlingMortar, model.ControlTower, model.Broadsides, model.Broadsword, model.AttackRIB],
            (model, key) => model.DroneStation8 = model.TeslaCoil = model.GatlingMortar = model.ControlTower =
                model.Broadsides = model.Broadsword = model.AttackRIB = key),
    ];

    /// <param name="Read">All keys that the row stands for; it shows the first.</param>
    private sealed record Binding(HotkeyRow Row, Func<HotkeysModel, KeyCode[]> Read, Action<HotkeysModel, KeyCode> Write)
    {
        /// <summary>
        /// Taken from the row at each call, so it is the player's present choice and not the saved
        /// key.
        /// </summary>
        public KeyCode Key => Row.Value.Key.Value;
    }
}
