using System.Globalization;
using Ironwake.Engine.Input;

namespace Ironwake.Data.Models;

/// <summary>The player's keys for battle. A key that several things have works for all of them.</summary>
public sealed class HotkeysModel
{
    public KeyCode PlayerCruiser { get; set; } = IsSystemGerman ? KeyCode.Y : KeyCode.Z;
    public KeyCode Overview { get; set; } = KeyCode.X;
    public KeyCode EnemyCruiser { get; set; } = KeyCode.C;

    public KeyCode PauseSpeed { get; set; }
    public KeyCode SlowMotion { get; set; } = KeyCode.Alpha1;
    public KeyCode NormalSpeed { get; set; } = KeyCode.Alpha2;
    public KeyCode FastForward { get; set; } = KeyCode.Alpha3;
    public KeyCode ToggleSpeed { get; set; }

    // The menus of buildings.
    public KeyCode Factories { get; set; } = KeyCode.A;
    public KeyCode Defensives { get; set; } = KeyCode.S;
    public KeyCode Offensives { get; set; } = KeyCode.D;
    public KeyCode Tacticals { get; set; } = KeyCode.F;
    public KeyCode Ultras { get; set; } = KeyCode.G;

    // The places in the menu of factories.
    public KeyCode DroneStation { get; set; } = KeyCode.Q;
    public KeyCode AirFactory { get; set; } = KeyCode.W;
    public KeyCode NavalFactory { get; set; } = KeyCode.E;
    public KeyCode DroneStation4 { get; set; } = KeyCode.R;
    public KeyCode DroneStation8 { get; set; } = KeyCode.T;

    // The places in the menu of defences.
    public KeyCode ShipTurret { get; set; } = KeyCode.Q;
    public KeyCode AirTurret { get; set; } = KeyCode.W;
    public KeyCode Mortar { get; set; } = KeyCode.E;
    public KeyCode SamSite { get; set; } = KeyCode.R;
    public KeyCode TeslaCoil { get; set; } = KeyCode.T;

    // The places in the menu of offensive buildings.
    public KeyCode Artillery { get; set; } = KeyCode.Q;
    public KeyCode Railgun { get; set; } = KeyCode.W;
    public KeyCode RocketLauncher { get; set; } = KeyCode.E;
    public KeyCode MLRS { get; set; } = KeyCode.R;
    public KeyCode GatlingMortar { get; set; } = KeyCode.T;

    // The places in the menu of tactical buildings.
    public KeyCode Shield { get; set; } = KeyCode.Q;
    public KeyCode Booster { get; set; } = KeyCode.W;
    public KeyCode StealthGenerator { get; set; } = KeyCode.E;
    public KeyCode SpySatellite { get; set; } = KeyCode.R;
    public KeyCode ControlTower { get; set; } = KeyCode.T;

    // The places in the menu of ultra buildings.
    public KeyCode Deathstar { get; set; } = KeyCode.Q;
    public KeyCode NukeLauncher { get; set; } = KeyCode.W;
    public KeyCode Ultralisk { get; set; } = KeyCode.E;
    public KeyCode KamikazeSignal { get; set; } = KeyCode.R;
    public KeyCode Broadsides { get; set; } = KeyCode.T;

    // The places in an air factory's menu.
    public KeyCode Bomber { get; set; } = KeyCode.Q;
    public KeyCode Gunship { get; set; } = KeyCode.W;
    public KeyCode Fighter { get; set; } = KeyCode.E;
    public KeyCode SteamCopter { get; set; } = KeyCode.R;
    public KeyCode Broadsword { get; set; } = KeyCode.T;

    // The places in a naval factory's menu.
    public KeyCode AttackBoat { get; set; } = KeyCode.Q;
    public KeyCode Frigate { get; set; } = KeyCode.W;
    public KeyCode Destroyer { get; set; } = KeyCode.E;
    public KeyCode Archon { get; set; } = KeyCode.R;
    public KeyCode AttackRIB { get; set; } = KeyCode.T;

    // There Y and Z have changed places.
    private static bool IsSystemGerman => CultureInfo.CurrentUICulture.TwoLetterISOLanguageName == "de";

    public static HotkeysModel CreateDefault() => new();
}
