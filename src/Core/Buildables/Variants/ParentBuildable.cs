namespace Ironwake.Buildables.Variants;

/// <summary>
/// The buildings and units that have variants. Each name is that of the template; units start at 500.
/// </summary>
public enum ParentBuildable
{
    AirFactory = 100,
    NavalFactory = 101,
    EngineeringBay = 102,
    EngineeringBay4 = 103,
    EngineeringBay8 = 104,
    EngineeringBay6 = 105,
    DroneFactory = 106,
    CreditGenerator1 = 107,
    CreditGenerator2 = 108,

    ShieldGenerator = 200,
    StealthGenerator = 201,
    SpySatelliteLauncher = 202,
    LocalBooster = 203,
    ControlTower = 204,
    GrapheneBarrier = 205,
    RocketHacker = 206,
    TeslaField = 207,
    GlobalBooster = 208,

    ShipTurret = 300,
    AirTurret = 301,
    Mortar = 302,
    SamSite = 303,
    TeslaCoil = 304,
    Coastguard = 305,
    FlakTurret = 306,
    CIWS = 307,

    Artillery = 400,
    RocketLauncher = 401,
    LasCannon = 402,
    MLRS = 403,
    GatlingMortar = 404,
    IonCannon = 405,
    MissilePod = 406,
    Cannon = 407,
    BlastVLS = 408,
    FirecrackerVLS = 409,

    Broadsides = 450,
    NovaArtillery = 451,
    OrbitalLaser = 452,
    Ultralisk = 453,
    UltraCIWS = 454,
    GlobeShield = 455,
    NukeLauncher = 456,
    KamikazeSignal = 457,
    Sledgehammer = 458,
    RailCannon = 459,

    Bomber = 500,
    Fighter = 501,
    Gunship = 502,
    SteamCopter = 503,
    Broadsword = 504,
    StratBomber = 505,
    SpyPlane = 506,
    MissileFighter = 507,
    Kamikazoo = 508,
    Kamikazee = 509,

    AttackBoat = 600,
    AttackRIB = 601,
    Frigate = 602,
    Destroyer = 603,
    SiegeDestroyer = 604,
    Mannowar = 605,
    GlassCannoneer = 606,
    GunBoat = 607,
    RocketTurtle = 608,
    FlakTurtle = 609,
}

/// <summary>Tells the parents apart.</summary>
public static class ParentBuildables
{
    public static bool IsUnit(this ParentBuildable parent) => parent >= ParentBuildable.Bomber;
}
