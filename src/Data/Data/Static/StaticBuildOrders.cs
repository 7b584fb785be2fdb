/*
 * Spells out build sequences as read-only lists in which the position of an entry is its turn.
 * Some lists are general strategies, while others are named for particular opponents or levels and
 * plan in more detail. Long stretches left to the strategy come from Requested, whose nulls are
 * spread into the surrounding list. The lists are created once and shared, so whoever follows one
 * has to keep its own position outside it.
 */
using Ironwake.Data.Models.PrefabKeys;
using static Ironwake.Data.Static.StaticPrefabKeys.Buildings;

namespace Ironwake.Data.Static;

/// <summary>
/// The orders in which computer opponents build up their cruisers. Where a key is missing, the opponent builds what
/// its strategy wants to attack with.
/// </summary>
public static class StaticBuildOrders
{
    /// <summary>A steady build-up with an attack now and then.</summary>
    public static IReadOnlyList<BuildingKey?> Balanced { get; } =
    [
        DroneStation, DroneStation, DroneStation, ShieldGenerator, null, DroneStation, ShieldGenerator,
        StealthGenerator, null, DroneStation, ShieldGenerator, null, DroneStation, ShieldGenerator, null,
        DroneStation4, ShieldGenerator, DroneStation4,
    ];

    /// <summary>Drones first and attacks late.</summary>
    public static IReadOnlyList<BuildingKey?> Boom { get; } =
    [
        DroneStation, DroneStation, DroneStation, DroneStation, DroneStation, ShieldGenerator, ShieldGenerator,
        StealthGenerator, null, DroneStation4, DroneStation4, null, DroneStation4, ShieldGenerator, null,
        ShieldGenerator, null, ShieldGenerator, null, null,
    ];

    /// <summary>Attacks first and drones between them.</summary>
    public static IReadOnlyList<BuildingKey?> Rush { get; } =
    [
        null, DroneStation, null, DroneStation, null, DroneStation, null, DroneStation, DroneStation, DroneStation,
        DroneStation, DroneStation,
    ];

    /// <summary>
    /// Ten fixed buildings, seven of them plain drone stations, come before the first free choice
    /// in the eleventh place. From there on the gaps shorten, and the list ends on two free choices
    /// in a row.
    /// </summary>
    public static IReadOnlyList<BuildingKey?> FortressPrime { get; } =
    [
        DroneStation, DroneStation, DroneStation, DroneStation, DroneStation, DroneStation, DroneStation,
        DroneStation4, ShieldGenerator, StealthGenerator, null, DroneStation4, DroneStation4, DroneStation4,
        ShieldGenerator, null, DroneStation8, ShieldGenerator, null, ShieldGenerator, null, ShieldGenerator, null,
        null,
    ];

    /// <summary>
    /// Seven fixed buildings, then one free choice. The naval factory stands before the weapons.
    /// </summary>
    public static IReadOnlyList<BuildingKey?> RocketHeresy { get; } =
    [
        DroneStation, DroneStation, DroneStation, ShieldGenerator, NavalFactory, RocketLauncher, SamSite, null,
    ];

    /// <summary>
    /// Follows RocketHeresy, but with an air factory in place of the naval one and the SAM site
    /// ahead of the rocket launcher.
    /// </summary>
    public static IReadOnlyList<BuildingKey?> CourtesyBarrage { get; } =
    [
        DroneStation, DroneStation, DroneStation, ShieldGenerator, AirFactory, SamSite, RocketLauncher, null,
    ];

    /// <summary>
    /// CourtesyBarrage without the rocket launcher, so the free choice comes one turn earlier, in
    /// the seventh place.
    /// </summary>
    public static IReadOnlyList<BuildingKey?> PracticeMakesPermanent { get; } =
    [
        DroneStation, DroneStation, DroneStation, ShieldGenerator, AirFactory, SamSite, null,
    ];

    /// <summary>
    /// Nine fixed buildings, ten free choices, nine fixed, ten free, nine fixed and thirty free
    /// make 77 entries. The spreads count as that many turns each, so changing a count moves
    /// everything behind it.
    /// </summary>
    public static IReadOnlyList<BuildingKey?> LV032 { get; } =
    [
        ShipTurret, DroneStation, DroneStation, GrapheneBarrier, ShieldGenerator, DroneStation4, ShieldGenerator,
        DroneStation8, LocalBooster, ..Requested(10), DroneStation4, ShieldGenerator, DroneStation6,
        ShieldGenerator, DroneStation8, DroneStation6, ShieldGenerator, DroneStation6, LocalBooster,
        ..Requested(10), DroneStation8, ShieldGenerator, DroneStation8, DroneStation8, ShieldGenerator,
        DroneStation8, LocalBooster, DroneStation8, ShieldGenerator, ..Requested(30),
    ];

    /// <summary>
    /// Eleven fixed buildings set up the base; the remaining 90 of the 101 entries are left to the
    /// strategy.
    /// </summary>
    public static IReadOnlyList<BuildingKey?> LV036 { get; } =
    [
        DroneStation, DroneStation, ShieldGenerator, DroneStation4, AirFactory, LocalBooster, DroneStation8,
        ShieldGenerator, StealthGenerator, AirTurret, ShipTurret, ..Requested(90),
    ];

    /// <summary>
    /// After an opening of six buildings and one free choice, the list keeps a rhythm of three
    /// fixed buildings and one free choice. Keep the groups of four intact when editing, or the
    /// attacks bunch up or thin out. The last group has only two buildings and runs into twenty
    /// free choices.
    /// </summary>
    public static IReadOnlyList<BuildingKey?> LV037EvilAdmiral { get; } =
    [
        DroneStation, DroneStation, DroneStation, ShieldGenerator, LocalBooster, SamSite, null, FlakTurret,
        DroneStation4, AirTurret, null, CIWS, SamSite, ShieldGenerator, null, FlakTurret, DroneStation, AirTurret,
        null, ShipTurret, SamSite, DroneStation4, null, FlakTurret, TeslaCoil, CIWS, null, Mortar, AirTurret,
        LocalBooster, null, SamSite, DroneStation8, FlakTurret, null, RocketLauncher, ShieldGenerator, AirTurret,
        null, CIWS, SamSite, StealthGenerator, null, FlakTurret, Coastguard, DroneStation4, null, AirTurret,
        SamSite, LocalBooster, null, CIWS, FlakTurret, DroneStation8, null, ShipTurret, SamSite, AirTurret, null,
        Mortar, FlakTurret, ShieldGenerator, null, CIWS, LocalBooster, SamSite, null, AirTurret, TeslaCoil,
        DroneStation8, null, FlakTurret, SamSite, CIWS, null, AirTurret, DroneStation4, ..Requested(20),
    ];

    /// <summary>
    /// Contains no free choice until the closing twenty, so this opponent's weapons are scripted
    /// almost throughout. Towards the end a block of SAM site, shield, Tesla coil, drone station,
    /// shield and flak turret occurs three times, with a rail cannon, a FirecrackerVLS and a
    /// Sledgehammer between the blocks.
    /// </summary>
    public static IReadOnlyList<BuildingKey?> LV040EvenNewerSouthWales { get; } =
    [
        Coastguard, DroneStation, DroneStation, ShieldGenerator, DroneStation, SamSite, DroneStation, TeslaCoil,
        DroneStation, Cannon, DroneStation, Cannon, FlakTurret, DroneStation, DroneStation4, Cannon, Sledgehammer,
        FirecrackerVLS, DroneStation4, Cannon, SamSite, FirecrackerVLS, DroneStation4, Cannon, LocalBooster,
        Sledgehammer, FirecrackerVLS, DroneStation4, Cannon, FlakTurret, FirecrackerVLS, DroneStation4, Cannon,
        ShieldGenerator, Sledgehammer, FirecrackerVLS, LocalBooster, Cannon, TeslaCoil, FirecrackerVLS,
        DroneStation4, Cannon, LocalBooster, Sledgehammer, FirecrackerVLS, Cannon, DroneStation6, FirecrackerVLS,
        Cannon, LocalBooster, Sledgehammer, FirecrackerVLS, DroneStation6, Cannon, FirecrackerVLS, LocalBooster,
        Cannon, Sledgehammer, FirecrackerVLS, DroneStation6, Cannon, AirFactory, Artillery, LocalBooster,
        FirecrackerVLS, MissileRevolver, Sledgehammer, FirecrackerVLS, Artillery, LocalBooster, Cannon,
        MissileRevolver, Sledgehammer, FirecrackerVLS, Artillery, DroneStation6, MissileRevolver, Sledgehammer,
        Artillery, MissileRevolver, RailCannon, FirecrackerVLS, Sledgehammer, RailCannon, FirecrackerVLS,
        Sledgehammer, RailCannon, FirecrackerVLS, Sledgehammer, RailCannon, FirecrackerVLS, Sledgehammer, SamSite,
        ShieldGenerator, TeslaCoil, DroneStation4, ShieldGenerator, FlakTurret, RailCannon, FirecrackerVLS,
        Sledgehammer, SamSite, ShieldGenerator, TeslaCoil, DroneStation4, ShieldGenerator, FlakTurret, RailCannon,
        FirecrackerVLS, Sledgehammer, SamSite, ShieldGenerator, TeslaCoil, DroneStation4, ShieldGenerator,
        FlakTurret, ..Requested(20),
    ];

    /// <summary>
    /// Elements of a new array start as null, which is just the marker for a free choice, so
    /// nothing has to be filled in. Requested(3) adds three such turns, Requested(0) adds none, and
    /// a negative count throws.
    /// </summary>
    private static BuildingKey?[] Requested(int count) => new BuildingKey?[count];
}
