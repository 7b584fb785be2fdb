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
