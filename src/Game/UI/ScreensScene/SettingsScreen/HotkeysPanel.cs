/*
 * Stands between the rows, which hold the player's present choice, and the model, which holds the
 * saved keys. Initialise must come first: it keeps the model, fills the rows and listens to them.
 * A key change in a row then leads to a fresh comparison with the model, whose result is published
 * as IsDirty. Saving copies rows to model, resetting copies a model to the rows, and both go
 * through the bindings, which know the keys of each row.
 */
using Ironwake.Data.Models;
using Ironwake.Engine.Input;
using Ironwake.Utils.PlatformAbstractions;
using Ironwake.Utils.Properties;

namespace Ironwake.UI.ScreensScene.SettingsScreen;

/// <summary>Lets the player choose the keys for battle. Changes stay in the rows until they are saved or thrown away.</summary>
public sealed class HotkeysPanel : Panel
{
    private readonly SettableBroadcastingProperty<bool> _isDirty = new(false);
    /// <summary>
    /// The caller's own object, not a copy: saving changes it in place, and comparisons read its
    /// present state.
    /// </summary>
    private HotkeysModel _hotkeysModel = null!;

    /// <summary>
    /// Raised when a click selects a row. Every row listens and deselects itself unless it is the
    /// one named, so at most one takes keys.
    /// </summary>
    public event EventHandler<HotkeyRowEnabledEventArgs>? RowEnabled;

    /// <summary>Whether a row differs from the saved game.</summary>
    public IBroadcastingProperty<bool> IsDirty => _isDirty;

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
    /// Kept after first use, while the two lists it joins are built anew at each call.
    /// </summary>
    private Binding[] Bindings => field ??= [.. OrderBindings, .. SlotBindings];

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
    /// A slot's seven keys may differ in the model. If the first is A and another is B, the row
    /// shows A but compares as changed, until saving writes A to all seven.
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

    /// <summary>
    /// To be called once, since each call adds handlers to the rows again.
    /// </summary>
    public void Initialise(HotkeysModel hotkeysModel)
    {
        _hotkeysModel = hotkeysModel;
        foreach (Binding binding in Bindings)
        {
            HotkeyRow row = binding.Row;
            // The row gets the panel so that it can listen to RowEnabled. For a slot, the first of
            // its seven keys is shown.
            row.Initialise(InputIW.Instance, binding.Read(hotkeysModel)[0], this);
            row.Enabled += (_, _) => RowEnabled?.Invoke(this, new HotkeyRowEnabledEventArgs(row));
            // Added after the row has received its key, so that filling the rows doesn't set off a
            // comparison.
            row.Value.Key.ValueChanged += (_, _) => UpdateIsDirty();
        }
    }

    /// <summary>Writes the rows into the saved game.</summary>
    public void UpdateHotkeysModel()
    {
        foreach (Binding binding in OrderBindings)
            binding.Write(_hotkeysModel, binding.Key);
        // The keys are gathered in the order of SlotBindings, the same order in which they are
        // matched again.
        ApplySlotHotkeysToAllBuildables([.. SlotBindings.Select(binding => binding.Key)]);
        // Saving changes the model and not the rows, so no key change would bring IsDirty up to
        // date.
        UpdateIsDirty();
    }

    /// <param name="slotKeys">One for each of the five places of a menu.</param>
    public void ApplySlotHotkeysToAllBuildables(params KeyCode[] slotKeys)
    {
        // Matched by position, and Zip ends with the shorter list: given three keys, only the
        // first three slots are written.
        foreach ((Binding binding, KeyCode key) in SlotBindings.Zip(slotKeys))
            binding.Write(_hotkeysModel, key);
    }

    /// <summary>
    /// The saved model stays as it is, so the defaults count as a change wherever they differ from
    /// it.
    /// </summary>
    public void ResetToDefaults() => ResetToModel(HotkeysModel.CreateDefault());

    public void ResetToSavedState() => ResetToModel(_hotkeysModel);

    /// <summary>Changes only the rows.</summary>
    public void ResetToModel(HotkeysModel model)
    {
        // Each row is also deselected, so a key pressed afterwards doesn't replace the one just
        // restored.
        foreach (Binding binding in Bindings)
            binding.Row.ResetToDefaults(binding.Read(model)[0]);
    }

    /// <summary>
    /// One differing key is enough. All rows are compared anew, so going back to the saved key by
    /// hand clears the mark as well.
    /// </summary>
    private void UpdateIsDirty() => _isDirty.Value = Bindings.Any(binding => binding.Read(_hotkeysModel).Any(saved => saved != binding.Key));

    /// <param name="Read">All keys that the row stands for; it shows the first.</param>
    private sealed record Binding(HotkeyRow Row, Func<HotkeysModel, KeyCode[]> Read, Action<HotkeysModel, KeyCode> Write)
    {
        public KeyCode Key => Row.Value.Key.Value;
    }
}
