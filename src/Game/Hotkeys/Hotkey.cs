using Ironwake.Data.Models;
using Ironwake.Engine.Input;

namespace Ironwake.Hotkeys;

/// <summary>What a key can stand for in a battle. The buttons of a build menu go by their places, whatever the loadout puts there.</summary>
public enum Hotkey
{
    PlayerCruiser, Overview, EnemyCruiser,
    PauseSpeed, SlowMotion, NormalSpeed, FastForward, ToggleSpeed,
    Factories, Defensives, Offensives, Tacticals, Ultras,
    FactoryButton1, FactoryButton2, FactoryButton3, FactoryButton4, FactoryButton5,
    DefensiveButton1, DefensiveButton2, DefensiveButton3, DefensiveButton4, DefensiveButton5,
    OffensiveButton1, OffensiveButton2, OffensiveButton3, OffensiveButton4, OffensiveButton5,
    TacticalButton1, TacticalButton2, TacticalButton3, TacticalButton4, TacticalButton5,
    UltraButton1, UltraButton2, UltraButton3, UltraButton4, UltraButton5,
    AircraftButton1, AircraftButton2, AircraftButton3, AircraftButton4, AircraftButton5,
    ShipButton1, ShipButton2, ShipButton3, ShipButton4, ShipButton5,
}

/// <summary>Finds the player's keys in the saved game.</summary>
public static class HotkeyBindings
{
    public static KeyCode FindKey(this HotkeysModel keys, Hotkey hotkey) => hotkey switch
    {
        Hotkey.PlayerCruiser => keys.PlayerCruiser,
        Hotkey.Overview => keys.Overview,
        Hotkey.EnemyCruiser => keys.EnemyCruiser,
        Hotkey.PauseSpeed => keys.PauseSpeed,
        Hotkey.SlowMotion => keys.SlowMotion,
        Hotkey.NormalSpeed => keys.NormalSpeed,
        Hotkey.FastForward => keys.FastForward,
        Hotkey.ToggleSpeed => keys.ToggleSpeed,
        Hotkey.Factories => keys.Factories,
        Hotkey.Defensives => keys.Defensives,
        Hotkey.Offensives => keys.Offensives,
        Hotkey.Tacticals => keys.Tacticals,
        Hotkey.Ultras => keys.Ultras,
        Hotkey.FactoryButton1 => keys.DroneStation,
        Hotkey.FactoryButton2 => keys.AirFactory,
        Hotkey.FactoryButton3 => keys.NavalFactory,
        Hotkey.FactoryButton4 => keys.DroneStation4,
        Hotkey.FactoryButton5 => keys.DroneStation8,
        Hotkey.DefensiveButton1 => keys.ShipTurret,
        Hotkey.DefensiveButton2 => keys.AirTurret,
        Hotkey.DefensiveButton3 => keys.Mortar,
        Hotkey.DefensiveButton4 => keys.SamSite,
        Hotkey.DefensiveButton5 => keys.TeslaCoil,
        Hotkey.OffensiveButton1 => keys.Artillery,
        Hotkey.OffensiveButton2 => keys.Railgun,
        Hotkey.OffensiveButton3 => keys.RocketLauncher,
        Hotkey.OffensiveButton4 => keys.MLRS,
        Hotkey.OffensiveButton5 => keys.GatlingMortar,
        Hotkey.TacticalButton1 => keys.Shield,
        Hotkey.TacticalButton2 => keys.Booster,
        Hotkey.TacticalButton3 => keys.StealthGenerator,
        Hotkey.TacticalButton4 => keys.SpySatellite,
        Hotkey.TacticalButton5 => keys.ControlTower,
        Hotkey.UltraButton1 => keys.Deathstar,
        Hotkey.UltraButton2 => keys.NukeLauncher,
        Hotkey.UltraButton3 => keys.Ultralisk,
        Hotkey.UltraButton4 => keys.KamikazeSignal,
        Hotkey.UltraButton5 => keys.Broadsides,
        Hotkey.AircraftButton1 => keys.Bomber,
        Hotkey.AircraftButton2 => keys.Gunship,
        Hotkey.AircraftButton3 => keys.Fighter,
        Hotkey.AircraftButton4 => keys.SteamCopter,
        Hotkey.AircraftButton5 => keys.Broadsword,
        Hotkey.ShipButton1 => keys.AttackBoat,
        Hotkey.ShipButton2 => keys.Frigate,
        Hotkey.ShipButton3 => keys.Destroyer,
        Hotkey.ShipButton4 => keys.Archon,
        Hotkey.ShipButton5 => keys.AttackRIB,
        _ => throw new ArgumentOutOfRangeException(nameof(hotkey), hotkey, null),
    };
}
