using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;

namespace Ironwake.Utils;

/// <summary>Names a hull, building or unit in scene layouts: its kind and its name in that kind's table of keys.</summary>
public enum PrefabKeyName
{
    None = -1,

    Hull_Trident = 0,
    Hull_Raptor = 1,
    Hull_Rockjaw = 2,
    Hull_Hammerhead = 3,
    Hull_Longbow = 4,
    Hull_Megalodon = 5,
    Hull_Eagle = 6,
    Hull_Dozizired = 7,
    Hull_TasDevil = 8,
    Hull_Yeti = 9,
    Hull_Rickshaw = 10,
    Hull_BlackRig = 11,
    Hull_Flea = 12,
    Hull_Shepherd = 13,
    Hull_Microlodon = 14,
    Hull_Pistol = 15,
    Hull_Goatherd = 16,
    Hull_Megalith = 17,
    Hull_Cricket = 18,
    Hull_BasicRig = 19,
    Hull_FortNova = 20,
    Hull_Zumwalt = 21,
    Hull_Yucalux = 22,
    Hull_TekGnosis = 23,
    Hull_Salvage = 24,
    Hull_Orac = 25,
    Hull_Middlodon = 26,
    Hull_Essex = 27,
    Hull_Axiom = 28,
    Hull_October = 29,
    Hull_EndlessWall = 30,
    Hull_AlphaSpace = 31,
    Hull_Arkdeso = 32,

    Building_AirFactory = 100,
    Building_NavalFactory = 101,
    Building_DroneStation = 102,
    Building_DroneStation4 = 103,
    Building_DroneStation6 = 105,
    Building_DroneStation8 = 104,
    Building_DroneFactory = 106,
    Building_CreditGenerator1 = 107,
    Building_CreditGenerator2 = 108,

    Building_ShieldGenerator = 200,
    Building_StealthGenerator = 201,
    Building_SpySatelliteLauncher = 202,
    Building_LocalBooster = 203,
    Building_ControlTower = 204,
    Building_GrapheneBarrier = 205,
    Building_RocketHacker = 206,
    Building_TeslaField = 207,
    Building_GlobalBooster = 208,

    Building_ShipTurret = 300,
    Building_AirTurret = 301,
    Building_Mortar = 302,
    Building_SamSite = 303,
    Building_TeslaCoil = 304,
    Building_Coastguard = 305,
    Building_FlakTurret = 306,
    Building_CIWS = 307,

    Building_Artillery = 400,
    Building_RocketLauncher = 401,
    Building_LasCannon = 402,
    Building_MLRS = 403,
    Building_GatlingMortar = 404,
    Building_MissilePod = 405,
    Building_IonCannon = 406,
    Building_Cannon = 407,
    Building_BlastVLS = 408,
    Building_FirecrackerVLS = 409,

    Building_OrbitalLaser = 500,
    Building_NukeLauncher = 501,
    Building_Ultralisk = 502,
    Building_KamikazeSignal = 503,
    Building_Broadsides = 504,
    Building_NovaArtillery = 505,
    Building_UltraCIWS = 506,
    Building_GlobeShield = 507,
    Building_Sledgehammer = 508,
    Building_RailCannon = 509,
    Building_MissileRevolver = 510,

    Unit_Bomber = 600,
    Unit_Fighter = 601,
    Unit_Gunship = 602,
    Unit_SteamCopter = 603,
    Unit_Broadsword = 604,
    Unit_StratBomber = 605,
    Unit_SpyPlane = 606,
    Unit_MissileFighter = 607,
    Unit_Kamikazoo = 608,
    Unit_Kamikazee = 609,

    Unit_AttackBoat = 700,
    Unit_Frigate = 701,
    Unit_Destroyer = 702,
    Unit_SiegeDestroyer = 703,
    Unit_Mannowar = 704,
    Unit_AttackRIB = 705,
    Unit_GlassCannoneer = 706,
    Unit_GunBoat = 707,
    Unit_RocketTurtle = 708,
    Unit_FlakTurtle = 709,
    Unit_TeslaTurtle = 710,
}

/// <summary>Finds the key that a scene layout names.</summary>
public static class StaticPrefabKeyHelper
{
    private const char Separator = '_';

    public static TKey GetPrefabKey<TKey>(PrefabKeyName prefabKeyName) where TKey : PrefabKey
    {
        string[] parts = prefabKeyName.ToString().Split(Separator);
        if (parts.Length < 2)
            throw new ArgumentException($"{prefabKeyName} names no key.", nameof(prefabKeyName));

        PrefabKey key = parts[0] switch
        {
            "Hull" => StaticPrefabKeys.Hulls.Table[parts[1]],
            "Building" => StaticPrefabKeys.Buildings.Table[parts[1]],
            "Unit" => StaticPrefabKeys.Units.Table[parts[1]],
            "CaptainExo" => StaticPrefabKeys.CaptainExo.Table[parts[1]],
            _ => throw new ArgumentException($"{prefabKeyName} names no known kind of key.", nameof(prefabKeyName)),
        };
        return (TKey)key;
    }
}
