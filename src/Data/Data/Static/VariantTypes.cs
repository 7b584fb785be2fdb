namespace Ironwake.Data.Static;

/// <summary>The kinds of variant by name. The names are also keys of texts.</summary>
public static class VariantTypes
{
    public const string QuickBuild = "QuickBuild";
    public const string Robust = "Robust";
    public const string RapidFire = "RapidFire";
    public const string Overclocked = "Overclocked";
    public const string Damaging = "Damaging";
    public const string LongRange = "LongRange";
    public const string Sniper = "Sniper";
    public const string Refined = "Refined";
    public const string DoubleShot = "DoubleShot";
    public const string TripleShot = "TripleShot";
    public const string Hardened = "Hardened";
    public const string Ultra = "Ultra";

    /// <summary>A place in the catalogue that no variant takes yet.</summary>
    public const string Spare = "Spare";

    // Other names under which rules ask for some of the kinds above.
    public const string Striker = "Striker";
    public const string Power = "Power";
    public const string UltraHardened = "UltraHardened";
    public const string UltraRefined = "UltraRefined";
}
