namespace Ironwake.Gauntlet;

/// <summary>The variants that cards of a Gauntlet run can have. The numbers are part of the saved game.</summary>
public enum GauntletVariantType
{
    None = 0,
    Robust = 1,
    RapidFire = 2,
    LongRange = 3,
    Damaging = 4,
    Power = 5,
    DoubleShot = 6,
    Sniper = 7,
    Overclocked = 8,
    TripleShot = 9,
    Refined = 10,
    Ultra = 11,
    UltraRefined = 12,
}
