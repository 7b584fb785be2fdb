using Ironwake.Buildables.Units.Aircraft;
using Ironwake.Buildables.Units.Ships;

namespace Ironwake.Scenes.Test.Aircraft;

/// <summary>One blue aircraft against a line of red attack boats.</summary>
internal abstract class AircraftVsBoatsTestGod<TAircraft> : TestGodBase where TAircraft : AircraftController
{
    /// <summary>For the aircraft that fly a gunship's or a bomber's route. The others make for the enemy cruiser.</summary>
    public List<Vector2> GunshipPatrolPoints { get; init; } = [];

    public TAircraft Aircraft => field ??= Find<TAircraft>();

    public List<AttackBoatController> Ships => field ??= All<AttackBoatController>();

    protected override void Setup(Helper helper)
    {
        ICruiser enemyCruiser = helper.CreateCruiser(Direction.Left, Faction.Reds);
        AircraftProvider routes = GunshipPatrolPoints.Count > 0
            ? helper.CreateAircraftProvider(bomberPatrolPoints: GunshipPatrolPoints, gunshipPatrolPoints: GunshipPatrolPoints)
            : new AircraftProvider(Aircraft.Position, enemyCruiser.Position);
        Begin(Aircraft, new BuildableInitialisationArgs(
            helper, enemyCruiser: enemyCruiser, aircraftProvider: routes, parentCruiserDirection: Direction.Left));

        foreach (AttackBoatController ship in Ships)
            Helper.SetupUnitForUnitMonitor(Begin(ship, Faction.Reds), enemyCruiser);
    }
}

internal sealed class BroadswordTestGod : AircraftVsBoatsTestGod<BroadswordController>;

internal sealed class GunshipTestGod : AircraftVsBoatsTestGod<GunShipController>;

internal sealed class KamikazooTestGod : AircraftVsBoatsTestGod<KamikazooController>;

internal sealed class SteamCopterTestGod : AircraftVsBoatsTestGod<SteamCopterController>;
