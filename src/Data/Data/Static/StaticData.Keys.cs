/*
 * Fills the lists of what players can own and two narrower selections from them. BuildKeyLists
 * assigns every property here, and until it has run their backing fields are null; each getter
 * hands its field to Built before returning it. The setters are private, so other classes can only
 * read the lists.
 */
using Ironwake.Data.Models.PrefabKeys;
using static Ironwake.Data.Static.StaticPrefabKeys;

namespace Ironwake.Data.Static;

public static partial class StaticData
{
    /// <summary>The hulls that players can own, in the order in which menus show them.</summary>
    public static IReadOnlyList<HullKey> HullKeys { get => Built(field); private set; }

    /// <summary>The units that players can own, in the order in which menus show them.</summary>
    public static IReadOnlyList<UnitKey> UnitKeys { get => Built(field); private set; }

    /// <summary>The buildings that players can own, in the order in which menus show them.</summary>
    public static IReadOnlyList<BuildingKey> BuildingKeys { get => Built(field); private set; }

    /// <summary>The ultra buildings that the computer never builds of its own accord.</summary>
    public static IReadOnlyList<BuildingKey> AIBannedUltrakeys { get => Built(field); private set; }

    /// <summary>The hulls for ranked online battles; the others fight in private ones.</summary>
    public static IReadOnlySet<HullKey> CompetitivePvPAllowedHulls { get => Built(field); private set; }

    /// <summary>
    /// None of these assignments reads another property, so their order is free. A key added to one
    /// list does not reach the others: a new hull for ranked battles belongs in both HullKeys and
    /// CompetitivePvPAllowedHulls.
    /// </summary>
    private static void BuildKeyLists()
    {
        // The position decides the place in menus, so a hull inserted in the middle moves those
        // after it. Hulls that only campaign opponents use, such as ManOfWarBoss or LV032Raptor,
        // are absent because listing them would make them ownable.
        HullKeys =
        [
            Hulls.Trident, Hulls.Dozizired, Hulls.Raptor, Hulls.Rockjaw, Hulls.Eagle, Hulls.Flea, Hulls.Goatherd,
            Hulls.Hammerhead, Hulls.Longbow, Hulls.Megalodon, Hulls.Megalith, Hulls.Microlodon, Hulls.BlackRig,
            Hulls.Pistol, Hulls.Rickshaw, Hulls.Shepherd, Hulls.TasDevil, Hulls.Yeti, Hulls.FortressPrime,
            Hulls.BasicRig, Hulls.Cricket, Hulls.FortNova, Hulls.Zumwalt, Hulls.Yucalux, Hulls.TekGnosis,
            Hulls.Salvage, Hulls.Orac, Hulls.Middlodon, Hulls.Essex, Hulls.Axiom, Hulls.October, Hulls.EndlessWall,
            Hulls.AlphaSpace, Hulls.Arkdeso,
        ];
        // Holds 21 units. A repeated key would not be dropped here, since a list keeps duplicates.
        UnitKeys =
        [
            Units.Bomber, Units.Gunship, Units.Fighter, Units.SteamCopter, Units.Broadsword, Units.StratBomber,
            Units.SpyPlane, Units.MissileFighter, Units.Kamikazoo, Units.Kamikazee, Units.AttackBoat, Units.Frigate,
            Units.Destroyer, Units.SiegeDestroyer, Units.GunBoat, Units.Mannowar, Units.AttackRIB,
            Units.GlassCannoneer, Units.RocketTurtle, Units.FlakTurtle, Units.TeslaTurtle,
        ];
        // Holds the drone station variants as separate keys, so each counts as a building of its
        // own.
        BuildingKeys =
        [
            Buildings.AirFactory, Buildings.NavalFactory, Buildings.DroneStation, Buildings.DroneStation4,
            Buildings.DroneStation6, Buildings.DroneStation8, Buildings.DroneFactory, Buildings.CreditGenerator1,
            Buildings.CreditGenerator2, Buildings.ShieldGenerator, Buildings.LocalBooster, Buildings.ControlTower,
            Buildings.StealthGenerator, Buildings.SpySatelliteLauncher, Buildings.GrapheneBarrier,
            Buildings.RocketHacker, Buildings.TeslaField, Buildings.GlobalBooster, Buildings.ShipTurret,
            Buildings.AirTurret, Buildings.Mortar, Buildings.SamSite, Buildings.TeslaCoil, Buildings.Coastguard,
            Buildings.FlakTurret, Buildings.CIWS, Buildings.Artillery, Buildings.RocketLauncher,
            Buildings.LasCannon, Buildings.MLRS, Buildings.GatlingMortar, Buildings.IonCannon, Buildings.MissilePod,
            Buildings.Cannon, Buildings.BlastVLS, Buildings.FirecrackerVLS, Buildings.OrbitalLaser,
            Buildings.NukeLauncher, Buildings.Ultralisk, Buildings.KamikazeSignal, Buildings.Broadsides,
            Buildings.NovaArtillery, Buildings.UltraCIWS, Buildings.GlobeShield, Buildings.Sledgehammer,
            Buildings.RailCannon, Buildings.MissileRevolver,
        ];
        // Both keys are in BuildingKeys too: players can own these buildings, and the ban concerns
        // only the computer's own choice.
        AIBannedUltrakeys = [Buildings.KamikazeSignal, Buildings.Ultralisk];
        // A set, because the question is only whether a hull is allowed; order carries no meaning
        // and lookups rely on key equality. It admits 24 of the 34 hulls in HullKeys. A hull
        // missing here, such as Essex or Arkdeso, stays ownable but is kept out of ranked battles.
        CompetitivePvPAllowedHulls = new HashSet<HullKey>
        {
            Hulls.Axiom, Hulls.BasicRig, Hulls.BlackRig, Hulls.Dozizired, Hulls.Cricket, Hulls.Eagle, Hulls.Flea,
            Hulls.Goatherd, Hulls.Hammerhead, Hulls.Longbow, Hulls.Megalith, Hulls.Megalodon, Hulls.Microlodon,
            Hulls.Middlodon, Hulls.October, Hulls.Pistol, Hulls.Raptor, Hulls.Rickshaw, Hulls.Rockjaw,
            Hulls.Salvage, Hulls.Shepherd, Hulls.TasDevil, Hulls.Trident, Hulls.Yeti,
        };
    }
}
